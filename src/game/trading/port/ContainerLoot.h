#pragma once

#include <vector>

#include "engine/animation/Animator.h"
#include "engine/animation/Flipbook.h"
#include "engine/render/ParticleSystem.h"
#include "game/frame/Seesaw.h"
#include "game/frame/world/FloatingText.h"
#include "game/stage/world/GameplayBase.h"
#include "game/trading/port/ContainerItem.h"
#include "rules/trading/Containers.h"

namespace game {

// All of it in a line. What was sold for want of room counts as money.
std::string ListDrops(const Drops_Json& drops);

// The container that is being opened: its doors, and the drop behind them as props. It only presents the drop, which
// is the player's before it is shown.
class ContainerLoot : public GameplayBase {
public:
    void LayOut(EContainer kind, const Drops_Json& drops, Action onCollectedAll);
    void OnCollect(ContainerItem& item, Vec2 point);
    void CollectAll();
    void PutAway();

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    void OnFrame() override;
    void OnLockBroken();
    void OnDoorsOpen();
    // From when the doors are open.
    bool IsCollecting() const;

    void LayOutMoney(int64_t money);
    void LayOutCoins(int coins);
    void LayOutItems(const Drops_Json& drops);
    void Add(ContainerItem& item, std::string text);
    void Pocket(ContainerItem& item, Vec2 point);

    Ref<Animator> Doors;
    // All that the doors hide. They come once the lock is off, since the doors' own pictures may arrive after them.
    Ref<Object> Props;
    // Each has a frame for each kind of container.
    std::vector<Ref<Flipbook>> Liveries;
    Ref<ParticleSystem> Sparks;
    Ref<ParticleSystem> Glitter;
    Ref<ParticleSystem> Twinkle;
    AssetKey<SoundClip> OpenSound;

    Ref<ContainerItem> MoneyCase;
    std::vector<Ref<ContainerItem>> MoneyStacks;
    Ref<ContainerItem> CoinBag;
    Ref<ContainerItem> CoinStack;
    std::vector<Ref<ContainerItem>> Keys;
    std::vector<Ref<ContainerItem>> Boxes;
    Held<SpriteSet> CarIcons;
    Held<SpriteSet> WeaponIcons;
    Ref<Object> PoolTransform;
    float HighlightSpeed = 1;

    FloatingTextPool PoolFloatingText;
    std::vector<Ref<ContainerItem>> Collectables;
    Action OnCollectedAll;
    float HighlightAlpha = 0;
    Seesaw Glow;
};

}  // namespace game
