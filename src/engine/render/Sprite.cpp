/*
 * Turns the texts of the asset index into sprites, for lookups by name, for whole sets and for
 * template fields. These go through `ReadFrame` with a sheet from `SheetOf`, so the sprites of one
 * file share a texture for as long as it lives. No pixels are decoded on the way;
 * `SpriteSet::Prepare` asks the sheet for that separately.
 */
#include "engine/render/Sprite.h"

#include <array>

#include "engine/assets/Assets.h"
#include "engine/core/Parse.h"
#include "engine/render/Texture.h"
#include "engine/templates/FieldValues.h"

namespace engine {
namespace {

// Too few parts throw from `at`, and a part that is no number throws from `value`. Parts beyond
// COUNT are ignored.
template <size_t COUNT>
std::array<float, COUNT> Numbers(std::string_view text) {
    const auto parts = Split(text, ",");
    std::array<float, COUNT> numbers;
    for (size_t i = 0; i < COUNT; ++i) numbers[i] = TryParse<float>(parts.at(i)).value();
    return numbers;
}

// All but the pixels comes from the index, so this costs next to nothing.
Sprite ReadFrame(const AssetInfo& info, std::string_view frame, std::shared_ptr<Texture> sheet) {
    const auto [x, y, columns, rows, width, height, pivotX, pivotY, minX, minY, maxX, maxY, opaque] =
        Numbers<13>(frame);
    const auto [left, top, right, bottom] = Numbers<4>(info.Text("border"));
    return {.Sheet = std::move(sheet),
            .Region = PixelRect(x, y, columns, rows),
            .Kept = {{minX, minY}, {maxX, maxY}},
            .bIsOpaque = opaque != 0,
            .Size = {width, height},
            .Pivot = {pivotX, pivotY},
            .PixelsPerUnit = info.Number("ppu"),
            .Border = {left, top, right, bottom}};
}

std::shared_ptr<Texture> SheetOf(const AssetInfo& info) {
    const auto [width, height] = Numbers<2>(info.Text("sheet"));
    return Texture::OfFile(info.File, width, height);
}

std::string_view KeyOf(std::string_view name) {
    return name.substr(0, name.find('#'));
}

// Empty when there is no such key or frame.
Sprite Find(std::string_view name) {
    const std::string_view key = KeyOf(name);
    const AssetInfo* info = Assets::Index().Find(SpriteSet::KIND, key);
    // "Hero#3" has the key "Hero" and the index 3, while plain "Hero" equals its key and gets
    // frame 0. Text after the '#' that does not parse leaves the index empty, and the result too.
    const auto index = key == name ? size_t{0} : TryParse<size_t>(name.substr(key.size() + 1));
    if (!info || !index) return {};
    const auto frames = Split(info->Text("frames"), ";");
    return *index < frames.size() ? ReadFrame(*info, frames[*index], SheetOf(*info)) : Sprite{};
}

}  // namespace

Sprite Sprite::Of(std::shared_ptr<Texture> texture) {
    return {.Sheet = texture,
            .Region = {0, 0, texture->Width, texture->Height},
            .Size = Vec2(texture->Width, texture->Height)};
}

Sprite Sprite::Named(std::string_view name) {
    Sprite sprite = Find(name);
    if (!sprite) Log::Error("there is no sprite '{}'", name);
    return sprite;
}

Sprite Sprite::Centered() const {
    Sprite centered = *this;
    // A kept part from 0.1 to 0.5 is 0.4 wide, so the margin is 0.3 and the part moves to 0.3 to
    // 0.7. The region and the size stay as they are.
    const Vec2 margin = (Vec2{1, 1} - Kept.Size()) * 0.5f;
    centered.Kept = {margin, margin + Kept.Size()};
    return centered;
}

SpriteSet::SpriteSet(const AssetInfo& info) : Key(info.Key) {
    const auto sheet = SheetOf(info);
    for (const auto frame : Split(info.Text("frames"), ";")) Frames.push_back(ReadFrame(info, frame, sheet));
}

void SpriteSet::Prepare() const {
    First().Sheet->Prepare();
}

const Sprite& SpriteSet::operator[](int index) const {
    // Static, since the caller gets a reference that must outlive the call.
    static const Sprite NONE;
    if (index >= 0 && index < Count()) return Frames[index];
    Log::Error("the sprite set '{}' has no frame {}", Key, index);
    return NONE;
}

void ReadField(Sprite& value, std::string_view text, const FieldContext& context) {
    // Reset first, so an empty text means no sprite, and the former value is gone when the lookup
    // throws.
    value = {};
    if (text.empty()) return;
    // The spawn waits for the set, whose loading decodes the sheet that this sprite shares.
    context.Hold<SpriteSet>(KeyOf(text));
    value = Find(text);
    if (!value) throw TemplateError(fmt::format("there is no frame '{}'", text));
}

}  // namespace engine
