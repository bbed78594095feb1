/*
 * Keeps one live texture per file and decodes its pixels when they are first needed. A loading
 * thread can do so early through `Prepare`, which queues the texture for `TakePrepared`; otherwise
 * `Pixels` decodes on demand. Once uploaded, a file's pixels are freed by `OnUploaded`, and a
 * later `Pixels` reads them again. `Prepare` takes its locks in the order turn, `Decoding`, queue,
 * and new code must keep to that.
 */
#include "engine/render/Texture.h"

#include <atomic>
#include <deque>
#include <map>
#include <utility>

#include "engine/core/Log.h"

namespace engine {
namespace {

constexpr float SMALL_SCREEN_HEIGHT = 720;
constexpr int HUGE_PICTURE_PIXELS = 4 * 1024 * 1024;

std::atomic<bool> bIsScreenSmall = false;
std::atomic<bool> bDecodesOnLoad = false;

std::mutex preparedMutex;
std::deque<std::weak_ptr<Texture>> prepared;

}  // namespace

std::shared_ptr<Texture> Texture::OfFile(const std::filesystem::path& file, int width, int height) {
    static std::mutex mutex;
    // Weak, so the map keeps no texture alive, and an entry whose texture is gone is filled anew.
    static std::map<std::filesystem::path, std::weak_ptr<Texture>> textures;

    const std::scoped_lock lock(mutex);
    auto texture = textures[file].lock();
    if (!texture) textures[file] = texture = std::make_shared<Texture>(width, height, file);
    return texture;
}

void Texture::DecodeOnLoad() {
    bDecodesOnLoad = true;
}

void Texture::FitTo(Vec2 screenSize) {
    bIsScreenSmall = screenSize.y <= SMALL_SCREEN_HEIGHT;
}

std::shared_ptr<Texture> Texture::TakePrepared() {
    const std::scoped_lock lock(preparedMutex);
    std::shared_ptr<Texture> texture;
    // `pop_front` also runs after the round that found a texture, so the one returned leaves the
    // queue. Textures freed meanwhile fail to lock and are skipped.
    for (; !texture && !prepared.empty(); prepared.pop_front()) texture = prepared.front().lock();
    return texture;
}

Texture::Texture(Bitmap pixels) : Width(pixels.Width), Height(pixels.Height), Memory(std::move(pixels)) {}

Texture::Texture(int width, int height, std::filesystem::path file)
    : Width(width), Height(height), File(std::move(file)) {}

void Texture::Prepare() {
    // Huge pictures take turns. By the time that the next is ready, the last has usually been copied and freed.
    static std::mutex turn;
    std::unique_lock waiting(turn, std::defer_lock);
    if (Width * Height > HUGE_PICTURE_PIXELS) waiting.lock();

    const std::scoped_lock lock(Decoding);
    if (!bDecodesOnLoad || bWasDecoded) return;
    Decode();

    const std::scoped_lock queueLock(preparedMutex);
    prepared.push_back(weak_from_this());
}

const Bitmap& Texture::Pixels() {
    const std::scoped_lock lock(Decoding);
    if (!File.empty() && Memory.Pixels.empty()) Decode();
    return Memory;
}

Bitmap Texture::FullPixels() {
    // The width test catches a reduced copy that was decoded before the screen grew.
    return MayBeReduced() || Pixels().Width < Width ? Bitmap::Load(File) : Pixels();
}

Vec2 Texture::HeldSize() const {
    return Vec2(Width, Height) * (MayBeReduced() ? 2.f / 3 : 1);
}

Bitmap& Texture::Edit(int firstRow, int rowCount) {
    // Pending edits merge into one span: rows 10 to 14 and then row 20 give 10 to 20. Empty
    // changes have Y at 0, which must not pull the top up.
    const int top = Changes.Height > 0 ? std::min(Changes.Y, firstRow) : firstRow;
    const int bottom = std::max(Changes.Y + Changes.Height, firstRow + rowCount);
    Changes = {0, top, Width, bottom - top};
    return Memory;
}

PixelRect Texture::TakeChanges() {
    return std::exchange(Changes, {});
}

void Texture::OnUploaded() {
    const std::scoped_lock lock(Decoding);
    Changes = {};
    // Pixels without a file stay, since they could not be read again.
    if (!File.empty()) Memory = {};
}

bool Texture::MayBeReduced() const {
    return bIsScreenSmall && !File.empty() && Width * Height > LARGE_PICTURE_PIXELS;
}

void Texture::Decode() {
    Guarded("a picture", [this] { Memory = MayBeReduced() ? Bitmap::LoadReduced(File) : Bitmap::Load(File); });
    // After a failed read a blank picture of the declared size takes its place, so the next
    // `Pixels` does not try the file again.
    if (Memory.Pixels.empty()) Memory = Bitmap(Width, Height);
    bWasDecoded = true;
}

}  // namespace engine
