#pragma once

#include "engine/templates/FieldValues.h"

namespace game {

// What a figure is doing. Its controller gets the number, and chooses the clip by it.
enum class EAnimationState {
    Idle,
    LeanSmoke,
    SunbathOnHood,
    Walk,
    Smoke,
    Listening,
    Texting,
    ShowingJewels,
    Typing,
    TypingAndListening,
    Talking1,
    Talking2,
    Talking3,
    Waiting1,
    Waiting2,
    Phone,
    Drinking,
    Mannequin,
    DrinkAndTalk,
    Slots1,
    Slots2,
    Spin,
    Jail,
    Sitting,
    NoMovement,

    Melee = 501,
    Pistol,
    PistolDualWield,
    Rifle,
    RifleSmall,
    Shotgun,
    SMG,
    SMGDualWield,

    Guard1 = 601,
    Guard2,
    Clerk,

    CashRegisterIdle = 701,
    AttackClerk,
    CashRegisterHit,
    TakeMoneyIdle,
    TakeMoney,
    CashRegisterRunAway,

    JewelryStoreIdle = 801,
    JewelryStoreHit,
    TakeJewelryIdle,
    TakeJewelry,
    JewelryStoreRunAway,

    Busted1Criminal = 901,
    Busted1Cop1,
    Busted1Cop2,
    Busted2Criminal,
    Busted2Cop1,
    Busted2Cop2,

    Getaway = 951,
    Tiptoe,
    Lounging,
    Running,
    Sneaking,
    Cheering,
    Applauding,

    DeathHead = 10001,
    DeathBody,
    Hide,

    CoverPistol = 11001,
    CoverRifle,
    CoverSMG,
    CoverPistolReload,
    CoverRifleReload,
    CoverRifleBullpupReload,
    CoverSMGReload,
    CoverShotgunReload,
    CoverDualWieldReload,
    CoverSMGShortReload,

    EnemyStand = 12001,
    EnemyStrafeForward,
    EnemyStrafeBackward,
    EnemyCoverOut,
    EnemyCoverIn
};

// Those that templates give to extras and weapons.
ENUM_NAMES(EAnimationState, Idle, LeanSmoke, SunbathOnHood, Walk, Smoke, Listening, Texting, ShowingJewels, Typing,
           TypingAndListening, Talking1, Talking2, Talking3, Waiting1, Waiting2, Phone, Drinking, Mannequin,
           DrinkAndTalk, Slots1, Slots2, Jail, Sitting, NoMovement, Melee, Pistol, Rifle, RifleSmall, Shotgun, SMG,
           Guard1, Guard2, Clerk, Getaway, Tiptoe, Lounging, Running, Sneaking, Cheering, Applauding, CoverPistolReload,
           CoverRifleReload, CoverRifleBullpupReload, CoverSMGReload, CoverShotgunReload, CoverSMGShortReload);

}  // namespace game
