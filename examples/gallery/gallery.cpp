// gallery [picture.png]: shows what the library's operations do to a picture, on a contact sheet:
// gallery.png.
#include "gallery.h"

#include "font.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstring>
#include <png.h>

namespace {

// In pixels. A sheet is 7 * (240 + 12) + 12 = 1776 wide.
constexpr int cellWidth = 240, cellHeight = 180, captionHeight = 20, titleHeight = 48, margin = 12,
              columns = 7;
// One byte each, as memset writes them to all three channels; so they can only be greys.
constexpr Tzo8u paper = 250, ink = 40;

// The list is made at the first call, not at a fixed point of the start-up. So rooms in other
// files can enter themselves whichever of them is constructed first.
std::vector<Room*>& rooms()
{
    static std::vector<Room*> all;
    return all;
}

// Replaces picture once the header has been read; when that fails, picture stays as it was. A
// failure in the pixels themselves also returns false, but by then picture is already a new one.
bool readPng(const char* path, Picture& picture)
{
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_file(&png, path)) return false;
    // Has to be set between the two calls: libpng then converts greys, palettes and 16-bit files
    // to three bytes a pixel. Without a background colour, transparent parts are blended onto what
    // the buffer holds, the grey of a new Picture.
    png.format = PNG_FORMAT_RGB;
    picture = Picture({static_cast<int>(png.width), static_cast<int>(png.height)});
    return png_image_finish_read(&png, nullptr, picture, picture.step, nullptr) != 0;
}

// Expects three channels, as the format is fixed to RGB.
bool writePng(const char* path, const Picture& picture)
{
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    png.width = picture.size.width;
    png.height = picture.size.height;
    png.format = PNG_FORMAT_RGB;
    return png_image_write_to_file(&png, path, 0, picture, picture.step, nullptr) != 0;
}

// An evening at a lake: smooth and sharp, bright and dark, fine lines and plain colours. The library draws
// the sky and most of the strip at the bottom.
Picture drawTestCard()
{
    // The height is 235 + 96 + 29 = 360, so that fitToCell halves the card to exactly one cell.
    constexpr int width = 480, shore = 235, water = 96, strip = 29;
    Picture card({width, shore + water + strip});
    const auto at = [&](int x, int y) { return card + y * card.step + 3 * x; };

    const Picture red({width, shore}, 1), green(red.size, 1), blue(red.size, 1);
    // Each channel of the sky is a plane of its own: red climbs from 40 to about 255 at the shore,
    // green from 60 to 150, while blue falls from 140 to 90. The copy that joins them takes one
    // step for all three planes, so they have to be equally large.
    tzoiImageRamp_8u_C1R(red, red.step, red.size, 40, 215.0F / shore, TzoAxisVertical);
    tzoiImageRamp_8u_C1R(green, red.step, red.size, 60, 90.0F / shore, TzoAxisVertical);
    tzoiImageRamp_8u_C1R(blue, red.step, red.size, 140, -50.0F / shore, TzoAxisVertical);
    const Tzo8u* const sky[] = {red, green, blue};
    tzoiCopy_8u_P3C3R(sky, red.step, card, card.step, red.size);

    // Moves a pixel towards colour by share, from 0 for no change to 1 for the colour itself.
    const auto paint = [](Tzo8u* pixel, const double(&colour)[3], double share) {
        for (int c = 0; c < 3; ++c) pixel[c] = static_cast<Tzo8u>(pixel[c] + (colour[c] - pixel[c]) * share);
    };
    for (int y = 0; y < shore; ++y)
        for (int x = 0; x < width; ++x) {
            const double sun = std::hypot(x - 330, y - 120);
            const double far =
                170 - 30 * std::sin(x * 0.013) - 14 * std::sin(x * 0.05 + 1) - 4 * std::sin(x * 0.21);
            const double near =
                215 - 40 * std::exp(-std::pow((x - 90) / 70.0, 2)) - 5 * std::fabs(std::sin(x * 0.3));
            // Later paint covers earlier: the glow, the sun's disc, the far hills, then the near
            // ones. y grows downwards, so a pixel below a ridge line has the larger y.
            paint(at(x, y), {255, 225, 150}, std::exp(-sun / 60));
            if (sun < 26) paint(at(x, y), {255, 240, 200}, 1);
            if (y > far) paint(at(x, y), {95, 70, 110}, 1);
            if (y > near) paint(at(x, y), {30, 34, 52}, 1);
        }
    for (int y = shore; y < shore + water; ++y) { // the picture above in ripples
        // Row 330 mirrors row 2 * 235 - 330 = 140, shifted by up to 8 rows. The clamp keeps the
        // source above the shore, in rows that are finished, so water is never copied from water.
        const int above = std::clamp(static_cast<int>(2 * shore - y - 8 * std::sin(y * 0.9)), 0, shore - 1);
        std::memcpy(at(0, y), at(0, above), 3 * width);
        for (int x = 0; x < width; ++x) paint(at(x, y), {0, 5, 40}, 0.25);
    }

    // Plain colours, all greys, and lines that grow finer to both sides.
    const int top = shore + water;
    // Eight bars of 15 pixels; the three bits of the bar's number switch red, green and blue. Bar
    // 5, from x = 75, is binary 101: red and blue without green.
    for (int x = 0; x < 120; ++x)
        for (int y = top; y < card.size.height; ++y)
            for (int c = 0; c < 3; ++c) at(x, y)[c] = x / 15 >> c & 1 ? 255 : 0;
    // The slope divides by 119, not 120, so that the last of the 120 columns reaches 255.
    tzoiImageRamp_8u_C3R(at(120, top), card.step, {120, strip}, 0, 255.0F / 119, TzoAxisHorizontal);
    const Picture rings({240, 480});
    tzoiImageJaehne_8u_C3R(rings, rings.step, rings.size);
    // Rows 225 to 253 lie around the middle of the 480 rows, so the strip cuts through the centre
    // of the rings.
    tzoiCopy_8u_C3R(rings + 225 * rings.step, rings.step, at(240, top), card.step, {240, strip});
    return card;
}

// Draws only the set bits of each letter and leaves the background alone. Nothing is clipped, so
// the text has to fit on the sheet.
void write(Picture& sheet, int left, int top, const std::string& text, int scale)
{
    for (std::size_t i = 0; i < text.size(); ++i) {
        const auto letter = font.find(text[i]);
        // The place of a letter follows from its index, so a character that the font lacks leaves
        // a gap.
        if (letter == font.end()) continue;
        // Each bit becomes a square of scale x scale pixels, and bit 4 is the leftmost column. At
        // scale 3 letters start 18 pixels apart.
        for (int y = 0; y < fontHeight * scale; ++y)
            for (int x = 0; x < fontWidth * scale; ++x)
                if (letter->second[y / scale] >> (4 - x / scale) & 1)
                    std::memset(sheet + (top + y) * sheet.step +
                                    3 * (left + static_cast<int>(i) * 6 * scale + x),
                                ink, 3);
    }
}

// Shows a picture in one cell of the sheet: all of it when it fits, else as much as fits, at one of its
// corners.
void hang(Picture& sheet, int left, int top, const Picture& picture)
{
    // Counts from the top left corner. A transposed picture of 180 x 240 loses its lower 60 rows
    // and leaves 60 columns of paper on the right.
    const int width = std::min(cellWidth, picture.size.width),
              height = std::min(cellHeight, picture.size.height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const Tzo8u* from = picture + y * picture.step + x * picture.channels;
            Tzo8u* to = sheet + (top + y) * sheet.step + 3 * (left + x);
            // A single channel is repeated three times and so appears as grey.
            for (int c = 0; c < 3; ++c) to[c] = from[picture.channels == 1 ? 0 : c];
        }
}

// Every second, third ... pixel, so that the picture fits a cell.
Picture fitToCell(const Picture& picture)
{
    // Rounds up, so that the result never exceeds a cell: a width of 500 gives 739 / 240 = 3 and
    // thus 166 pixels. At least 1, so small pictures keep their size.
    const int every = std::max({1, (picture.size.width + cellWidth - 1) / cellWidth,
                                (picture.size.height + cellHeight - 1) / cellHeight});
    Picture small({picture.size.width / every, picture.size.height / every});
    for (int y = 0; y < small.size.height; ++y)
        for (int x = 0; x < small.size.width; ++x)
            std::memcpy(small + y * small.step + 3 * x, picture + y * every * picture.step + 3 * x * every,
                        3);
    return small;
}

} // namespace

Picture::Picture(TzoExtent size, int channels) : size(size), channels(channels)
{
    // The library chooses step, which may be larger than the row. Copies of a Picture share these
    // pixels; the last one frees them with tzoiFree.
    pixels.reset(tzoiMalloc_8u_C1(size.width * channels, size.height, &step), tzoiFree);
    if (!pixels) {
        std::fprintf(stderr, "no memory for %d x %d pixels\n", size.width, size.height);
        std::exit(1);
    }
    std::memset(pixels.get(), 128, std::size_t(step) * size.height);
}

Room::Room(std::string title, std::vector<Exhibit> exhibits)
    : title(std::move(title)), exhibits(std::move(exhibits))
{
    // The list keeps the address, so a Room has to stay where it is until main is done; the rooms
    // are static objects for that reason.
    rooms().push_back(this);
}

int main(int argc, char** argv)
{
    Picture picture = drawTestCard();
    if (argc > 1 && !readPng(argv[1], picture)) {
        std::fprintf(stderr, "%s is not a PNG picture\n", argv[1]);
        return 1;
    }
    // All exhibits read this one picture. Its const does not protect the pixels, since a const
    // Picture still converts to a writable pointer.
    const Picture src = fitToCell(picture);
    // The order in which rooms of different files are constructed is not fixed; sorting makes the
    // sheet the same each time.
    std::sort(rooms().begin(), rooms().end(),
              [](const Room* a, const Room* b) { return a->title < b->title; });

    // Has to add up the same distances as the drawing loop below. Rows are rounded up: 7 exhibits
    // take one row of 212 pixels, 8 take two.
    int height = margin;
    for (const Room* room : rooms())
        height += titleHeight + (static_cast<int>(room->exhibits.size()) + columns - 1) / columns *
                                    (cellHeight + captionHeight + margin);
    Picture sheet({columns * (cellWidth + margin) + margin, height});
    std::memset(sheet, paper, std::size_t(sheet.step) * height);

    int top = margin;
    for (const Room* room : rooms()) {
        write(sheet, margin, top + 14, room->title, 3);
        top += titleHeight;
        int column = 0;
        for (const Exhibit& exhibit : room->exhibits) {
            // Starts a new row only when another exhibit needs it, so a full row of 7 is not
            // followed by an empty one.
            if (column == columns) column = 0, top += cellHeight + captionHeight + margin;
            Picture dst(src.size);
            exhibit.hang(src, dst);
            const int left = margin + column++ * (cellWidth + margin);
            hang(sheet, left, top, dst);
            write(sheet, left, top + cellHeight + 6, exhibit.caption, 1);
        }
        top += cellHeight + captionHeight + margin;
    }
    if (!writePng("gallery.png", sheet)) {
        std::fprintf(stderr, "gallery.png cannot be written here\n");
        return 1;
    }
    std::printf("Look at gallery.png\n");
}
