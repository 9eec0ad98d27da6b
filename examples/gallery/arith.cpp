#include "gallery.h"

static const Room room("Arithmetic", {
    {"Original", [](const Picture& src, Picture& dst) { dst = src; }},
    {"Add to itself", [](const Picture& src, Picture& dst) {
         tzoiAdd_8u_C3RSfs(src, src.step, src, src.step, dst, dst.step, dst.size, 0);
     }},
    {"Add to itself, halved twice", [](const Picture& src, Picture& dst) {
         tzoiAdd_8u_C3RSfs(src, src.step, src, src.step, dst, dst.step, dst.size, 2);
     }},
});
