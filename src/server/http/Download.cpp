/*
 * Serves one file of the page as a raw HTTP response, cut into parts. The first call to Next picks
 * the file, or a compressed copy if there is one that the browser accepts, and returns the
 * headers. Later calls return the content until an empty part ends it. File, Sent and Size carry
 * the progress from call to call, and the file is opened anew for each read.
 */
#include "server/http/Download.h"

#include <fmt/format.h>

#include <algorithm>
#include <cctype>
#include <fstream>
#include <ranges>
#include <stdexcept>

#include "server/core/Log.h"
#include "server/core/Secrets.h"
#include "server/http/Message.h"

namespace server {
namespace {

namespace fs = std::filesystem;

constexpr std::size_t PART_BYTES = 64 * 1024;
// The names in here change with their content.
constexpr std::string_view LASTING = "/files/";

constexpr std::string_view PAGE_HEADERS =
    "Content-Security-Policy: default-src 'self'; script-src 'self' 'wasm-unsafe-eval'; object-src 'none'; "
    "media-src blob:; base-uri 'none'; form-action 'none'\r\n"
    "Cross-Origin-Opener-Policy: same-origin\r\nCross-Origin-Resource-Policy: same-origin\r\n";

struct Named {
    std::string_view Name;
    std::string_view Value;
};

constexpr Named CONTENT_TYPES[]{
    {".html", "text/html; charset=utf-8"},
    {".js", "text/javascript; charset=utf-8"},
    {".css", "text/css; charset=utf-8"},
    {".json", "application/json"},
    {".webmanifest", "application/manifest+json"},
    {".wasm", "application/wasm"},
    {".png", "image/png"},
    {".jpg", "image/jpeg"},
    {".webp", "image/webp"},
    {".svg", "image/svg+xml"},
    {".ogg", "audio/ogg"},
    {".txt", "text/plain; charset=utf-8"},
};

// The best first. Beside a file may stand the same, compressed, with one of these at the end of its name.
constexpr Named ENCODINGS[]{{".br", "br"}, {".gz", "gzip"}};

std::string_view ContentTypeOf(const fs::path& file) {
    const auto* found = std::ranges::find(CONTENT_TYPES, file.extension().string(), &Named::Name);
    return found == std::ranges::end(CONTENT_TYPES) ? "application/octet-stream" : found->Value;
}

// Nothing with such a name lies outside the folder, or is hidden.
bool IsPlain(std::string_view name) {
    const auto isPlain = [](unsigned char c) {
        return std::isalnum(c) || c == '-' || c == '_' || c == '.' || c == '/';
    };
    return name.starts_with('/') && name.find("/.") == std::string_view::npos && std::ranges::all_of(name, isPlain);
}

// One that comes with a weight is passed over, which is never wrong.
bool Accepts(std::string_view header, std::string_view encoding) {
    return std::ranges::any_of(std::views::split(header, ','), [encoding](const auto& entry) {
        std::string_view text{entry.begin(), entry.end()};
        // In "gzip, br" the second entry is " br", with its space. An entry without any other
        // character gives npos, which min cuts down to the length.
        text.remove_prefix(std::min(text.find_first_not_of(' '), text.size()));
        return text == encoding;
    });
}

std::string Read(const fs::path& file, std::size_t offset, std::size_t size) {
    std::string text(size, '\0');
    std::ifstream stream{file, std::ios::binary};
    stream.seekg(static_cast<std::streamoff>(offset)).read(text.data(), static_cast<std::streamsize>(size));
    // A file that has become shorter since its size was taken fails here too, as the promised
    // Content-Length can no longer be met.
    if (!stream) {
        Log("cannot read {}", file.string());
        throw std::runtime_error{"the page is incomplete"};
    }
    return text;
}

}  // namespace

std::string Download::Next() {
    // File stays empty until Open has found one. After that, 150000 bytes come in parts of 65536,
    // 65536 and 18928, and the next read asks for 0 bytes and so returns the empty end.
    if (File.empty()) return Open();
    std::string part = Read(File, Sent, std::min(PART_BYTES, Size - Sent));
    Sent += part.size();
    return part;
}

std::string Download::Open() {
    std::string name{Request.Target.substr(0, Request.Target.find('?'))};
    if (name == "/") name += "index.html";
    const fs::path original = Folder.string() + name;
    if (!IsPlain(name) || !fs::is_regular_file(original)) return {};

    File = original;
    // The type goes by the original name, since app.js.br would only show the ending .br. Vary
    // tells caches that the answer depends on Accept-Encoding.
    std::string headers = fmt::format("Content-Type: {}\r\nVary: Accept-Encoding\r\n", ContentTypeOf(original));
    for (const auto& [ending, encoding] : ENCODINGS) {
        const fs::path compressed = original.string() + std::string{ending};
        if (!Accepts(Request.AcceptEncoding, encoding) || !fs::is_regular_file(compressed)) continue;
        File = compressed;
        headers += fmt::format("Content-Encoding: {}\r\n", encoding);
        break;
    }
    Size = fs::file_size(File);

    bool bIsKnown = false;
    if (name.starts_with(LASTING)) {
        headers += "Cache-Control: public, max-age=31536000, immutable\r\n";
    } else {
        // This reads the whole file at once. The tag belongs to the copy that is sent, compressed
        // or not.
        const std::string tag = fmt::format("\"{}\"", Fingerprint(Read(File, 0, Size)));
        headers += fmt::format("Cache-Control: no-cache\r\nETag: {}\r\n", tag);
        // The header may list several tags, so it is searched. The quotes are part of the tag, and
        // keep it from matching a piece of a longer one.
        bIsKnown = Request.IfNoneMatch.find(tag) != std::string_view::npos;
    }
    // With everything counted as sent, the next call to Next returns the empty part.
    // Content-Length still gives the full size.
    if (bIsKnown || !Request.bWantsBody) Sent = Size;
    return fmt::format("HTTP/1.1 {}\r\nContent-Length: {}\r\n{}{}{}\r\n", bIsKnown ? "304 Not Modified" : "200 OK",
                       Size, headers, PAGE_HEADERS, USUAL_HEADERS);
}

}  // namespace server
