/*
 * Checks how the engine turns sprites into draw calls and pixels. The Batching and Trimming tests
 * stay on the processor: they fill a DrawList or a texture copy and inspect the quads, batches and
 * texels that result. The Drawing tests go through a real frame: Show spawns a scene in front of a
 * camera, the test changes something, and At captures a new frame and reads one pixel at a world
 * position. The last tests look up sprites by name and time a particle effect. Colours are
 * compared exactly except where a blend is expected.
 */
#include <gmock/gmock.h>

#include "engine/core/Display.h"
#include "engine/render/Camera.h"
#include "engine/render/ParticleSystem.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/render/Texture.h"
#include "engine/render/VideoPlayer.h"
#include "engine/render/WritableTexture.h"
#include "engine/window/desktop/Offscreen.h"
#include "support/engine/EngineTest.h"

namespace engine {
namespace {

// BLACK serves twice: it is a paint for test pictures and also what a captured frame shows where
// nothing was drawn.
constexpr Pixel BLACK{0, 0, 0, 255};
constexpr Pixel RED{255, 0, 0, 255};
constexpr Pixel GREEN{0, 255, 0, 255};
constexpr Pixel BLUE{0, 0, 255, 255};

// Each call makes a texture of its own, so two sprites from here cannot share a batch even when
// their colours are equal. The side matters only to tests that count texels.
Sprite Filled(Pixel pixel, int side = 4) {
    return Sprite::Of(std::make_shared<Texture>(Bitmap(side, side, pixel)));
}

TEST(Batching, AQuadJoinsAnEarlierBatchUnlessThatWouldPutItUnderSomething) {
    const Sprite first = Filled(RED), second = Filled(GREEN);
    DrawList list({1000, 1000});
    // Ten pairs stand 50 apart and are 40 wide, so neighbours leave a gap of 10 and never overlap.
    // Each green square overlaps only the red one of its own pair, so all the reds can go into one
    // batch and all the greens into a second above it.
    for (float x = 0; x < 500; x += 50) {
        list.AddSprite(first, Rect::Around({x + 20, 20}, {40, 40}));
        list.AddSprite(second, Rect::Around({x + 20, 20}, {20, 20}));
    }
    EXPECT_EQ(list.Batches().size(), 2u);

    // This red square lies on the green one at the same centre. Joining the red batch would draw
    // it underneath, so it has to open a third.
    list.AddSprite(first, Rect::Around({20, 20}, {10, 10}));
    EXPECT_EQ(list.Batches().size(), 3u);

    // The rectangle fills the whole 1000 by 1000 view with an opaque colour, so the three batches
    // below it can be dropped.
    list.AddRect({{}, {1000, 1000}}, Color{});
    EXPECT_EQ(list.Batches().size(), 1u) << "what is wholly covered is not drawn";
}

// A smaller copy of a texture is a setting of the batch, so quads that need different copies
// cannot be drawn together. For the 64 texel dot, the 8 unit quad expects level 2, which is 16
// texels wide. With sharing on, all three use level 0, which the 32 unit quad needs, and fit in
// one batch.
TEST(Batching, ParticlesOfAllSizesShareTheLargestCopyThatOneOfThemNeeds) {
    const Sprite dot = Filled(RED, 64);
    for (const auto& [bSharesMipmap, batches] : {std::pair(false, 3u), {true, 1u}}) {
        DrawList list({1000, 1000});
        list.SetBrush({.bSharesMipmap = bSharesMipmap});
        for (const float size : {16, 32, 8}) list.AddSprite(dot, Rect::Around({50, 50}, {size, size}));
        ASSERT_EQ(list.Batches().size(), batches);
        EXPECT_EQ(list.Batches().back().Settings.Mipmap, bSharesMipmap ? 0 : 2);
    }
}

TEST(Pictures, ALargeOneIsReducedOnlyWhileTheScreenIsSmall) {
    // Red fills columns 0 to 749 and blue 750 to 1500. The odd width makes the reduced size a
    // rounded one.
    Bitmap halves(1501, 900, RED);
    halves.Paste(Bitmap(751, 900, BLUE), {0, 0, 751, 900}, 750, 0);
    // The process number in the name keeps test runs that go on at the same time from overwriting
    // each other's picture.
    const auto file = std::filesystem::path(testing::TempDir()) / fmt::format("halves-{}.png", getpid());
    halves.SavePng(file);

    Texture::FitTo({1280, 720});
    Texture texture(halves.Width, halves.Height, file);
    const Bitmap small = texture.Pixels();
    // 900 rows become 600, a factor of two thirds, and 1501 columns become 1000.67, rounded to
    // 1001. The colour edge moves from 750 to 500, so columns 499 and 501 are read and the
    // possibly blended one between them is left alone.
    EXPECT_EQ(std::pair(small.Width, small.Height), std::pair(1001, 600));
    EXPECT_EQ(std::tuple(small.At(499, 0), small.At(501, 300), small.At(1000, 599)), std::tuple(RED, BLUE, BLUE));
    EXPECT_EQ(texture.FullPixels().Pixels, halves.Pixels);
    EXPECT_FALSE(texture.IsTooCoarse(small.Width));

    // FitTo is a setting for all textures, not for this one. The copy of 1001 columns was enough
    // for the smaller screen, and the same width now counts as too coarse.
    Texture::FitTo({1920, 1080});
    EXPECT_TRUE(texture.IsTooCoarse(small.Width));
    std::filesystem::remove(file);
}

TEST(Batching, TilesStopAtTheEdgeOfTheirAreaAndOfTheView) {
    DrawList list({100, 100});
    // The area begins 2000 tiles to the left of the view, yet only the tiles at 0 and 50 may
    // produce quads. The second would reach to 100 but its area ends at 75, so it is cut to half
    // its width and its texture coordinate stops at 0.5 instead of being squeezed.
    list.AddTiled(Filled(RED), {{-100000, 0}, {75, 50}}, {50, 50});
    const auto& quads = list.Batches().front().Quads;
    ASSERT_EQ(quads.size(), 2u);
    EXPECT_EQ(quads[1][2].Position, (Vec2{75, 50}));
    EXPECT_EQ(quads[1][2].Uv, (Vec2{0.5f, 0}));
}

// The upper right quarter of a picture, on a sheet whose other half belongs to another.
Sprite Trimmed() {
    Bitmap sheet(100, 50, GREEN);
    sheet.Paste(Bitmap(50, 50, RED), {0, 0, 50, 50}, 0, 0);
    // Region is in texels of the sheet, while Kept is in fractions of the untrimmed picture with y
    // pointing up. A kept quarter of 50 by 50 texels therefore stands for a picture of 100 by 100.
    return {.Sheet = std::make_shared<Texture>(sheet), .Region = {0, 0, 50, 50}, .Kept = {{0.5f, 0.5f}, {1, 1}}};
}

TEST(Trimming, WhatIsKeptIsDrawnWhereItWasAndItsNeighbourNever) {
    const Sprite sprite = Trimmed();
    DrawList list({100, 100});
    list.AddSprite(sprite, {{0, 0}, {100, 100}});
    // The part ends at 0.75 and the kept area starts at 0.5, so a strip 25 wide and 50 high is
    // left.
    list.AddPart(sprite, {{0, 0}, {100, 100}}, {{0, 0}, {0.75f, 1}});
    // The triangle's long side runs along x + y = 125. Within the kept square it cuts a corner
    // with legs of 25 off at (50, 50), which leaves five corners and so takes two quads.
    list.AddTriangle(sprite, {{0, 0}, {100, 100}}, {Vec2{0.25f, 1}, Vec2{1, 1}, Vec2{1, 0.25f}});

    std::vector<float> areas;
    for (const auto& quad : list.Batches().front().Quads) {
        // Half the cross product of the diagonals is the area of a convex quad, and it still holds
        // when two corners coincide.
        areas.push_back(std::abs((quad[2].Position - quad[0].Position).Cross(quad[3].Position - quad[1].Position)) / 2);
        for (const auto& [position, uv, tint] : quad) {
            // The red half spans u from 0 to 0.5 while x runs from 50 to 100, and v runs downwards
            // from the top edge at y = 100. A u above 0.5 would show the green neighbour.
            EXPECT_NEAR(uv.x, (position.x - 50) / 100, 0.001f);
            EXPECT_NEAR(uv.y, (100 - position.y) / 50, 0.001f);
            EXPECT_GT(std::min(position.x, position.y), 49.99f);
        }
    }
    ASSERT_EQ(areas.size(), 4u);
    EXPECT_EQ(areas[0], 50 * 50);
    EXPECT_EQ(areas[1], 25 * 50);
    EXPECT_NEAR(areas[2] + areas[3], 50 * 50 - 25 * 25 / 2.f, 0.1f);
}

// The copy is as large as the untrimmed picture. Texels 50 and 99 are the opposite corners of the
// kept quarter, and the two read last lie one texel outside it, where the restored margin is
// transparent.
TEST(Trimming, AWritableCopyHasItsMarginsBack) {
    const WritableTexture copy(Trimmed());
    EXPECT_EQ(copy.Width(), 100);
    EXPECT_EQ(copy.Height(), 100);
    for (const int side : {50, 99}) EXPECT_EQ(Pixel::From(copy.Get(side, side)), RED);
    EXPECT_EQ(copy.Get(49, 99).a + copy.Get(99, 49).a, 0);
}

// Draws scenes with the real graphics driver, and looks at the pixels.
class Drawing : public EngineTest {
protected:
    // The elements are pasted in as they are, beside a camera ten units in front of the plane z =
    // 0. The result is the root that holds them all, so callers look for their component below it.
    Object& Show(std::string_view elements) {
        return SpawnXml(fmt::format(R"(<Object><Camera position="0 0 -10"/>{}</Object>)", elements));
    }

    // Every call captures a new frame, so a change made just before it is seen without a step in
    // between.
    Pixel At(Vec2 world) {
        const Bitmap frame = Screen.Capture();
        const Vec2 pixel = Camera::Main()->WorldToScreen(world);
        // Screen y counts up from the bottom and bitmap rows count down from the top, so y = 0 is
        // the last row, Height - 1.
        return frame.At(pixel.x, frame.Height - 1 - pixel.y);
    }

    // As a member it is made after the engine set up by the base class and destroyed before it.
    Offscreen Screen;
};

// Each column tests one rule. At -4 the higher order wins although the other sprite is nearer. At
// -2 the orders are equal, so the nearer sprite wins. At 0 the sprite lies in the camera's own
// plane and is cut. At 2 its layer is masked out. At 4 order also decides between a sprite and a
// text.
TEST_F(Drawing, SortsByOrderThenDepthAndCullsByLayerAndNearPlane) {
    Show(R"(<Sprite position="-4 2" size="1" color="#ff0000" order="2"/><Sprite position="-4 2 -5" size="1" order="1"/>
            <Sprite position="-2 2 -1" size="1" color="#00ff00"/><Sprite position="-2 2" size="1"/>
            <Sprite position="0 2 -10" size="1"/>
            <Sprite position="2 2" size="1" layer="5"/>
            <Sprite position="4 2" size="1" color="#0000ff" order="2"/><WorldText position="4 2" content="I" fontSize="1"/>)");
    Camera::Main()->CullingMask = ~(1u << 5);
    EXPECT_EQ(At({-4, 2}), RED);
    EXPECT_EQ(At({-2, 2}), GREEN);
    EXPECT_EQ(At({0, 2}), BLACK);
    EXPECT_EQ(At({2, 2}), BLACK);
    EXPECT_EQ(At({4, 2}), BLUE);
}

// The dot spans x from -2 to 2 and y from -1 to 3. The second point is inside that square but
// about 2.4 from its centre, beyond the radius of 2, so a mask that used the rectangle would fail
// here.
TEST_F(Drawing, AMaskFollowsTheShapeOfItsSprite) {
    Show(R"(<Sprite size="8" color="#ff0000" mask="VisibleInsideMask"/>
            <Sprite size="8" color="#00ff00" mask="VisibleOutsideMask"/>
            <SpriteMask sprite="ParticleDot" position="0 1" size="4" order="9"/>)");
    EXPECT_EQ(At({0, 2}), RED);
    EXPECT_EQ(At({1.7f, 2.7f}), GREEN);
}

TEST_F(Drawing, AWrittenPixelShowsAndLeavesTheOriginalAlone) {
    const Sprite original = Filled(RED, 100);
    WritableTexture copy(original);
    Show("<Sprite/>").FindInChildren<SpriteRenderer>()->SetSprite(copy.AsSprite());
    // Drawing once before the writes makes sure that they reach a picture that has already been
    // shown.
    EXPECT_EQ(At({-0.25f, -0.25f}), RED);

    // The coordinates run from -10 to 49 both ways. Those below zero must be ignored, and the rest
    // clear the lower left quarter, so the point above it stays red.
    for (int i = 0; i < 60 * 60; ++i) copy.Set(i % 60 - 10, i / 60 - 10, Color{}.WithAlpha(0));
    EXPECT_EQ(At({-0.25f, -0.25f}), BLACK);
    EXPECT_EQ(At({-0.25f, 0.25f}), RED);
    EXPECT_EQ(copy.Get(0, 0).a, 0);
    EXPECT_EQ(WritableTexture(original).Get(0, 0).a, 1);
}

TEST_F(Drawing, FineStripesTurnEvenlyGreyWhenDrawnTiny) {
    Bitmap stripes(512, 512, BLACK);
    // The width of 512 is a multiple of 4, so every fourth texel forms an upright stripe. The
    // average red is 255 / 4, about 64. Sampling single texels would give 0 or 255 depending on x.
    for (size_t i = 0; i < stripes.Pixels.size(); i += 4) stripes.Pixels[i] = RED;
    Show(R"(<Sprite scale="0.04"/>)")
        .FindInChildren<SpriteRenderer>()
        ->SetSprite(Sprite::Of(std::make_shared<Texture>(stripes)));
    for (const float x : {-0.04f, -0.02f, 0.f, 0.02f}) EXPECT_NEAR(At({x, 0}).r, 64, 4);
}

TEST_F(Drawing, AVideoIsFilmedTheRightWayUpOnceItPlays) {
    Define(R"(<Template key="Film"><Sprite position="0 2.5" size="20 5" color="#00ff00"/></Template>)");
    Object& scene = Show(R"(<Sprite size="16 9"/><VideoPlayer position="100 0 -10" background="#0000ff"/>)");
    auto& player = *scene.FindInChildren<VideoPlayer>();
    bool bIsPrepared = false;
    // Preparing is answered later through the callback, which is why the flag is read after the
    // steps. Until Play the picture holds just the blue background.
    player.Prepare("Film", [&](bool bIsReady) { bIsPrepared = bIsReady; });
    scene.FindInChildren<SpriteRenderer>()->SetSprite(player.Picture());
    Step(3);
    EXPECT_TRUE(bIsPrepared);
    EXPECT_EQ(At({0, 2}), BLUE);

    player.Play();
    // The film is green in its upper half only, so a picture that was upside down would swap these
    // two colours.
    EXPECT_EQ(At({0, 2}), GREEN);
    EXPECT_EQ(At({0, -2}), BLUE);
}

TEST_F(Drawing, ACamerasPictureIsDrawnAgainOnlyWhenItHasChanged) {
    Object& scene = Show(R"(<Camera position="100 0 -10" pictureSize="100 100"/>
                            <Sprite name="Dot" sprite="ParticleDot" position="100 0"/>)");
    // The order of these draws matters: the first has to fill the second camera's picture, and the
    // next finds it unchanged and saves those calls. Moving the dot makes it stale for exactly one
    // draw.
    const int withPicture = Screen.Draw().DrawCalls;
    const int without = Screen.Draw().DrawCalls;
    EXPECT_LT(without, withPicture);
    scene.FindChild("Dot")->SetLocalPosition({101, 0});
    EXPECT_EQ(Screen.Draw().DrawCalls, withPicture);
    EXPECT_EQ(Screen.Draw().DrawCalls, without);
}

TEST_F(Drawing, TheViewKeepsItsShapeBetweenBars) {
    Show(R"(<Sprite size="40" color="#ff0000"/>)");
    Display::Get().Size = {800, 600};
    // A width of 800 at 16 to 9 gives a height of 450, which leaves bars of (600 - 450) / 2 = 75
    // above and below. The sprite is far taller than the view, so black at 5.1 proves that the bar
    // is kept free.
    EXPECT_EQ(Camera::Main()->Viewport(), (Rect{{0, 75}, {800, 525}}));
    EXPECT_NEAR(Camera::Main()->ScreenToWorld({400, 525}).y, 5, 0.001f);
    EXPECT_EQ(At({0, 4.9f}), RED);
    EXPECT_EQ(At({0, 5.1f}), BLACK);
}

TEST_F(Drawing, ALeaningCameraSeesAsFarAheadWhileTheNearSideGrows) {
    Show(R"(<Sprite position="-8 0" size="1 10" color="#ff0000"/><Sprite position="6 1" size="1" color="#00ff00"/>)");
    Display::Get().Size = {1000, 450};
    Camera& camera = *Camera::Main();
    // The height on screen of one world unit at x. It reads the camera anew at each call, so the
    // value to compare with has to be taken before the lean is set.
    const auto heightAt = [&](float x) { return camera.WorldToScreen({x, 1}).y - camera.WorldToScreen({x, 0}).y; };
    const float edge = camera.WorldBounds().Min.x;
    const float before = heightAt(0);

    camera.Lean = -0.5f;
    EXPECT_NEAR(camera.WorldToScreen({edge, 0}).x, camera.Viewport().Min.x, 0.01f);
    EXPECT_NEAR(heightAt(edge), before, 0.01f);
    // The left edge keeps its scale and the right edge, nearest to the viewer, grows to three
    // times it.
    EXPECT_NEAR(heightAt(-edge), 3 * before, 0.01f);
    EXPECT_EQ(At({-8, 4.4f}), RED);
    // The green square ends at 6.5 and 1.5. A point just inside and one just outside show that
    // drawing and WorldToScreen bend in the same way.
    EXPECT_EQ(At({6.4f, 1.4f}), GREEN);
    EXPECT_EQ(At({6.6f, 1.6f}), BLACK);
    const Vec2 back = camera.ScreenToWorld(camera.WorldToScreen({6, 1}));
    EXPECT_NEAR(back.x, 6, 0.001f);
    EXPECT_NEAR(back.y, 1, 0.001f);
}

using Sprites = EngineTest;

TEST_F(Sprites, AFrameThatIsNotThereIsAnError) {
    EXPECT_EQ(Sprite::Named("ParticleDot#0").Size, (Vec2{64, 64}));
    EXPECT_FALSE(Sprite::Named("ParticleDot#1"));
    EXPECT_FALSE((*Assets::HoldNow<SpriteSet>("ParticleDot"))[-1]);
    // Each of the two failed lookups reports one error and gives an empty sprite; the valid one
    // reports none.
    EXPECT_EQ(TakeErrors().size(), 2u);
}

// The burst gives 5 particles and one second at a rate of 10 gives about 10 more, hence 15. The
// last is born near 1 s and lives 2 s, so the effect still plays at 2.5 s and has ended by 3.1 s.
// The second round shows that it can be played again.
TEST_F(Sprites, AnEffectPlaysUntilItsLastParticleIsGone) {
    auto& effect = *SpawnXml(R"(<Particles burst="5" rate="10" duration="1" lifetime="2 2"/>)").Find<ParticleSystem>();
    for (int round = 0; round < 2; ++round) {
        EXPECT_FALSE(effect.IsPlaying());
        effect.Play();
        Run(1.5f);
        EXPECT_NEAR(effect.ParticleCount(), 15, 1);
        Run(1);
        EXPECT_TRUE(effect.IsPlaying());
        Run(0.6f);
    }
}

}  // namespace
}  // namespace engine
