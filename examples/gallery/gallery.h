// The gallery shows what operations do to a picture. A file of its own hangs pictures of one kind:
//
//     static const Room room("Arithmetic", {
//         {"AddC 60", [](const Picture& src, Picture& dst) {
//              const Tzo8u bright[] = {60, 60, 60};
//              tzoiAddC_8u_C3RSfs(src, src.step, bright, dst, dst.step, dst.size, 0);
//          }},
//     });
#pragma once

#include "tzoi.h"

#include <functional>
#include <memory>
#include <string>
#include <vector>

// An 8u picture, three channels unless it says otherwise, in memory of the library.
struct Picture {
    explicit Picture(TzoExtent size, int channels = 3);
    operator Tzo8u*() const { return pixels.get(); }

    TzoExtent size;
    int channels, step;
    std::shared_ptr<Tzo8u> pixels;
};

// dst has the size of src and starts out grey; an exhibit may also put a picture of another size or a single
// channel in its place.
struct Exhibit {
    std::string caption;
    std::function<void(const Picture& src, Picture& dst)> hang;
};

struct Room {
    Room(std::string title, std::vector<Exhibit> exhibits);
    std::string title;
    std::vector<Exhibit> exhibits;
};
