#include "gallery.h"

namespace {

// The part of a picture that is to be found again.
struct Template {
    TzoExtent size;
    std::ptrdiff_t x, y;

    explicit Template(const Picture& src)
        : size{src.size.width / 5, src.size.height / 4}, x(src.size.width * 3 / 5), y(src.size.height / 5)
    {
    }
    Tzo8u* in(const Picture& picture) const { return picture + y * picture.step + picture.channels * x; }
};

// How much the positions of the picture look like the template: one result for each, from the green channel.
template <class Match> Picture match(Match match, const Picture& src)
{
    Picture grey(src.size, 1), result(src.size, 1);
    tzoiCopy_8u_C3C1R(src + 1, src.step, grey, grey.step, src.size);
    const Template part(src);
    match(grey, grey.step, grey.size, part.in(grey), grey.step, part.size, result, result.step, -8);
    return result;
}

} // namespace

static const Room
    room("Template matching",
         {
             {"The template",
              [](const Picture& src, Picture& dst) {
                  const Template part(src);
                  tzoiCopy_8u_C3R(part.in(src), src.step, part.in(dst), dst.step, part.size);
              }},
             {"Correlation", [](const Picture& src,
                                Picture& dst) { dst = match(tzoiCrossCorrSame_NormLevel_8u_C1RSfs, src); }},
             {"Squared distance",
              [](const Picture& src, Picture& dst) { dst = match(tzoiSqrDistanceSame_Norm_8u_C1RSfs, src); }},
         });
