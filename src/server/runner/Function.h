#pragma once

#include <map>
#include <string_view>

#include "server/runner/Call.h"
#include "strings/API.h"
#include "strings/JsonKeys.h"

namespace server {

// What nearly every function answers to an argument that is absent, and to one that is not valid.
inline constexpr int MISSING_ARGUMENT = 0;
inline constexpr int WRONG_ARGUMENT = 1;

// Where a function departs from the rule.
struct FunctionOptions {
    int MissingArgument = MISSING_ARGUMENT;
    int WrongArgument = WRONG_ARGUMENT;
    bool bNeedsCharacter = true;
};

// A server function. Defining one at namespace scope is what makes it callable.
class Function {
public:
    using Body = Reply (*)(Call&);
    using Registry = std::map<std::string_view, const Function*>;

    Function(std::string_view name, Body body, FunctionOptions options = {});
    Function(const Function&) = delete;
    Function& operator=(const Function&) = delete;

    static const Registry& All() { return Registered(); }

    const Body Run;
    const FunctionOptions Options;

private:
    static Registry& Registered();
};

}  // namespace server
