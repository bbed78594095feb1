#pragma once

#include <optional>

#include "playtest/driver/career/Ledger.h"
#include "playtest/driver/career/Pursuits.h"

namespace playtest {

// A scripted player who goes from one activity to the next for two hours a day, and keeps the books.
class Career {
public:
    explicit Career(Session& session);

    void TakeTurn();
    // The time played since the run began.
    Minutes Age() const;

    Ledger Books;

private:
    std::optional<Wish> AffordableWish() const;
    std::optional<Pursuit> ChoosePursuit();
    void Fulfil(const Wish& wish);
    void Follow(const Pursuit& pursuit);
    void Visit(std::string_view place, const std::function<void(Session&)>& errand);
    void SitOutConfinement();
    void ComeBackTomorrow();

    Session& Game;
    std::vector<Pursuit> Errands;
    // Whatever has waited longest comes first.
    std::vector<Pursuit> Round;
    int Nights = 0;
};

}  // namespace playtest
