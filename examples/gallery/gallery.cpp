// gallery [picture.png]: shows what the library's operations do to a picture, on a contact sheet: gallery.png.
#include "gallery.h"

#include "font.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstring>
#include <png.h>

namespace {

constexpr int cellWidth = 240, cellHeight = 180, captionHeight = 20, titleHeight = 44, margin = 12, columns = 6;
constexpr Tzo8u paper = 250, ink = 40;

std::vector<Room*>& rooms()
{
    static std::vector<Room*> all;
    return all;
}

bool readPng(const char* path, Picture& picture)
{
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_file(&png, path)) return false;
    png.format = PNG_FORMAT_RGB;
    picture = Picture({static_cast<int>(png.width), static_cast<int>(png.height)});
    return png_image_finish_read(&png, nullptr, picture, picture.step, nullptr) != 0;
}

bool writePng(const char* path, const Picture& picture)
{
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    png.width = picture.size.width;
    png.height = picture.size.height;
    png.format = PNG_FORMAT_RGB;
    return png_image_write_to_file(&png, path, 0, picture, picture.step, nullptr) != 0;
}

// An evening at a lake: smooth and sharp, bright and dark, fine lines and plain colours.
Picture drawTestCard()
{
    Picture card({480, 360});
    const auto mix = [](double a, double b, double t) { return a + (b - a) * std::clamp(t, 0.0, 1.0); };
    for (int y = 0; y < card.size.height; ++y)
        for (int x = 0; x < card.size.width; ++x) {
            const double shore = 235, above = y < shore ? y : std::max(0.0, 2 * shore - y - 8 * std::sin(y * 0.9));
            const double sky = above / shore, sun = std::hypot(x - 330, above - 120);
            double red = mix(40, 255, sky), green = mix(60, 150, sky), blue = mix(140, 90, sky);
            const double glow = std::exp(-sun / 60);
            red = mix(red, 255, glow), green = mix(green, 225, glow), blue = mix(blue, 150, glow);
            if (sun < 26) red = 255, green = 240, blue = 200;
            const double far = 170 - 30 * std::sin(x * 0.013) - 14 * std::sin(x * 0.05 + 1) - 4 * std::sin(x * 0.21);
            const double near = 215 - 40 * std::exp(-std::pow((x - 90) / 70.0, 2)) - 5 * std::fabs(std::sin(x * 0.3));
            if (above > far) red = 95, green = 70, blue = 110;
            if (above > near) red = 30, green = 34, blue = 52;
            if (y >= shore) red *= 0.7, green *= 0.75, blue *= 0.85;
            if (y > 330) { // patches of plain colour, and lines that grow finer
                const int patch = x / 30;
                const bool lines = patch >= 8;
                red = lines ? 255 * (std::sin((x - 240) * (x - 240) * 0.006) > 0) : 255 * (patch & 1);
                green = lines ? red : 255 * (patch >> 1 & 1);
                blue = lines ? red : 255 * (patch >> 2 & 1);
            }
            Tzo8u* const pixel = card + y * card.step + 3 * x;
            pixel[0] = static_cast<Tzo8u>(red), pixel[1] = static_cast<Tzo8u>(green), pixel[2] = static_cast<Tzo8u>(blue);
        }
    return card;
}

void write(Picture& sheet, int left, int top, const std::string& text, int scale)
{
    for (std::size_t i = 0; i < text.size(); ++i) {
        const auto letter = font.find(text[i]);
        if (letter == font.end()) continue;
        for (int y = 0; y < 7 * scale; ++y)
            for (int x = 0; x < 5 * scale; ++x)
                if (letter->second[y / scale] >> (4 - x / scale) & 1)
                    std::memset(sheet + (top + y) * sheet.step + 3 * (left + static_cast<int>(i) * 6 * scale + x), ink, 3);
    }
}

// Shows a picture in one cell of the sheet: all of it when it fits, else as much as fits, at one of its corners.
void hang(Picture& sheet, int left, int top, const Picture& picture)
{
    const int width = std::min(cellWidth, picture.size.width), height = std::min(cellHeight, picture.size.height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const Tzo8u* from = picture + y * picture.step + x * picture.channels;
            Tzo8u* to = sheet + (top + y) * sheet.step + 3 * (left + x);
            for (int c = 0; c < 3; ++c) to[c] = from[picture.channels == 1 ? 0 : c];
        }
}

// Every second, third ... pixel, so that the picture fits a cell.
Picture fitToCell(const Picture& picture)
{
    const int every = std::max({1, (picture.size.width + cellWidth - 1) / cellWidth,
                                (picture.size.height + cellHeight - 1) / cellHeight});
    Picture small({picture.size.width / every, picture.size.height / every});
    for (int y = 0; y < small.size.height; ++y)
        for (int x = 0; x < small.size.width; ++x)
            std::memcpy(small + y * small.step + 3 * x, picture + y * every * picture.step + 3 * x * every, 3);
    return small;
}

} // namespace

Picture::Picture(TzoExtent size, int channels) : size(size), channels(channels)
{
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
    rooms().push_back(this);
}

int main(int argc, char** argv)
{
    Picture picture = drawTestCard();
    if (argc > 1 && !readPng(argv[1], picture)) {
        std::fprintf(stderr, "%s is not a PNG picture\n", argv[1]);
        return 1;
    }
    const Picture src = fitToCell(picture);
    std::sort(rooms().begin(), rooms().end(), [](const Room* a, const Room* b) { return a->title < b->title; });

    int height = margin;
    for (const Room* room : rooms())
        height += titleHeight + (static_cast<int>(room->exhibits.size()) + columns - 1) / columns * (cellHeight + captionHeight + margin);
    Picture sheet({columns * (cellWidth + margin) + margin, height});
    std::memset(sheet, paper, std::size_t(sheet.step) * height);

    int top = margin;
    for (const Room* room : rooms()) {
        write(sheet, margin, top + 14, room->title, 3);
        top += titleHeight;
        int column = 0;
        for (const Exhibit& exhibit : room->exhibits) {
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
