#pragma once

#include <functional>
#include <string>

#include "game/account/Refreshes.h"
#include "game/account/state/Belongings.h"
#include "game/account/state/PlayerState.h"
#include "game/frame/Singleton.h"
#include "rules/Limits.h"
#include "rules/Protocol.h"
#include "rules/Tuning.h"

namespace game {

// The game's copy of the logged-in player and of the tuning. The state lies in the groups it derives from; here are the
// ways in and out of an account, and the changes that show on the HUD.
class AccountManager : public GameService<AccountManager>,
                       public Tuning,
                       public PlayerIdentity,
                       public PlayerStatistics,
                       public PlayerTimers,
                       public PlayerProgress,
                       public PlayerContacts,
                       public Belongings {
public:
    static constexpr int NOT_SENT = -1;

    // Takes over from an accepted login. When `onCompleted` runs, `bIsInitialized` tells whether it worked. It does not
    // run when the character turns out to be incomplete, which opens character creation instead.
    void Initialize(PlayerInfo characterData, std::string playerID, Action onCompleted);
    void Logout();

    void GetRealtimeAuthKey(Action onSuccess, Action onFail);
    // Fetch the gang, and the ban meter, anew. They show nothing.
    void RefreshGang(std::function<void(bool bHasGang)> onRefreshed = {});
    void RefreshBanMeter();
    // Builds `MyGang` from the server's gang data, or empties it when that is no gang.
    bool FillGangData(const Json& gang);

    // These store a value that the server returned. A negative one is NOT_SENT and changes nothing, except in a skill.
    void SyncMoney(int64_t cash, int64_t safe, int64_t bank, bool bShowNotification = true);
    void SyncBankAccount(int64_t bank, bool bShowNotification = true);
    void SyncCoins(int coins, bool bShowNotification = true);
    void SyncSpeedPoints(int speedPoints, bool bShowNotification = true);
    void SyncHealthPoints(int healthPoints, bool bShowNotification = true);
    void SyncArmorPoints(int armorPoints, bool bShowNotification = true);
    void SyncSkill(ESkillType type, float skill, bool bShowNotification = true);
    // True when the level rose.
    bool SyncExperience(int experience, bool bShowNotification = true);

    // These apply a change within the statistic's limits.
    void UpdateMoney(int64_t amount, bool bShowNotification = true, bool bBankAccount = false);
    void UpdateBankAccount(int64_t amount, bool bShowNotification = true);
    void UpdateCoins(int amount, bool bShowNotification = true);
    void UpdateHealthPoints(int amount, bool bShowNotification = true);
    void UpdateArmorPoints(int amount, bool bShowNotification = true);
    void UpdateSkill(ESkillType type, float amount, bool bShowNotification = true);
    bool UpdateExperience(int amount, bool bShowNotification = true);

    using Tuning::GetLevelProgress;
    using Tuning::GetMaxHealthPoints;
    float GetLevelProgress() const { return GetLevelProgress(Level, Experience); }
    int GetMaxHealthPoints() const { return GetMaxHealthPoints(Level); }
    bool IsHurt() const { return HealthPoints < GetMaxHealthPoints(); }
    bool HasMuseumLoot() const;

    Refreshes Refresh;

private:
    // The game goes through `UpdateMoney` and its like, which also tell the HUD.
    using PlayerStatistics::AddCoins;
    using PlayerStatistics::AddMoney;
    using PlayerStatistics::AddToBank;

    void OnFrame() override { Refresh.Step(); }

    float* FindSkill(ESkillType type);
    bool UpdateLevel();
    void OnHealthChanged();
};

inline AccountManager& Account() {
    return *AccountManager::Singleton;
}

}  // namespace game
