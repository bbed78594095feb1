/*
 * Holds the tables behind `Step` and `FinalCheck`, which the macros of Step.h fill during static
 * initialisation. As function-local statics, they exist as soon as the first entry arrives.
 */
#include "playtest/driver/Step.h"

namespace playtest {
namespace {

// Both are filled before main, in no fixed order.
std::map<std::string_view, Step>& Steps() {
    static std::map<std::string_view, Step> steps;
    return steps;
}

std::vector<FinalCheck>& Checks() {
    static std::vector<FinalCheck> checks;
    return checks;
}

}  // namespace

bool Step::Register(Step step) {
    // The key is a view into the usage text, which must therefore outlive the table.
    const std::string_view verb = step.Usage.substr(0, step.Usage.find(' '));
    if (!Steps().emplace(verb, step).second) throw Failure("two steps are named '{}'", verb);
    return true;
}

const std::map<std::string_view, Step>& Step::All() {
    return Steps();
}

bool FinalCheck::Register(FinalCheck check) {
    Checks().push_back(check);
    return true;
}

const std::vector<FinalCheck>& FinalCheck::All() {
    return Checks();
}

}  // namespace playtest
