/*
 * Reads a PNG that is not interlaced, line by line, into 8-bit RGBA with the color multiplied by
 * alpha. The constructor opens the file and sets up the conversions, and a call of `ReadRow` then
 * gives the next line, for at most `Height` calls. A libpng failure jumps back into `Try`, which
 * turns it into an exception, so calls that can fail belong inside it.
 */
#include "engine/render/desktop/PngReader.h"

#include <png.h>

#include <cstdio>
#include <stdexcept>

namespace engine {

// The file, and libpng's state for it.
struct PngReader::Handles {
    ~Handles() {
        png_destroy_read_struct(&Reader, &Info, nullptr);
        if (Stream) std::fclose(Stream);
    }

    // libpng leaves by a long jump when it fails, so the work must own nothing.
    void Try(auto work) {
        if (setjmp(png_jmpbuf(Reader))) throw std::runtime_error(File.string() + ": not a readable picture");
        work();
    }

    std::filesystem::path File;
    std::FILE* Stream = std::fopen(File.c_str(), "rb");
    png_structp Reader = png_create_read_struct(PNG_LIBPNG_VER_STRING, nullptr, nullptr, nullptr);
    png_infop Info = png_create_info_struct(Reader);
};

PngReader::PngReader(const std::filesystem::path& file) : Png(new Handles{file}) {
    // Without a reader libpng makes no info either, so this test covers both.
    if (!Png->Stream || !Png->Info) throw std::runtime_error("cannot open " + file.string());
    Png->Try([reader = Png->Reader, info = Png->Info, stream = Png->Stream] {
        png_init_io(reader, stream);
        png_read_info(reader, info);
        // Interlaced rows come in several passes, which one read per row cannot put together.
        if (png_get_interlace_type(reader, info) != PNG_INTERLACE_NONE) png_error(reader, "it is interlaced");
        png_set_expand(reader);
        png_set_strip_16(reader);
        png_set_gray_to_rgb(reader);
        png_set_add_alpha(reader, 255, PNG_FILLER_AFTER);
        // After the conversions, so that libpng delivers four bytes a pixel, as `Pixel` needs.
        png_read_update_info(reader, info);
    });
}

PngReader::~PngReader() = default;

int PngReader::Width() const {
    return static_cast<int>(png_get_image_width(Png->Reader, Png->Info));
}

int PngReader::Height() const {
    return static_cast<int>(png_get_image_height(Png->Reader, Png->Info));
}

void PngReader::ReadRow(Pixel* row) {
    Png->Try([&] { png_read_row(Png->Reader, reinterpret_cast<png_bytep>(row), nullptr); });
    for (Pixel *pixel = row, *end = row + Width(); pixel != end; ++pixel) {
        if (pixel->a == 255) continue;
        // Adding 127 rounds to nearest: 200 at alpha 128 gives 25727 / 255 = 100.
        pixel->r = (pixel->r * pixel->a + 127) / 255;
        pixel->g = (pixel->g * pixel->a + 127) / 255;
        pixel->b = (pixel->b * pixel->a + 127) / 255;
    }
}

}  // namespace engine
