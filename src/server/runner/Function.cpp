/*
 * Enters each function in a map that is made on first use, so the order in which files define
 * theirs does not matter.
 */
#include "server/runner/Function.h"

#include <stdexcept>
#include <string>

namespace server {

Function::Function(std::string_view name, Body body, FunctionOptions options) : Run(body), Options(options) {
    // The map keeps only a view, so the name's characters must outlive it.
    if (!Registered().emplace(name, this).second) throw std::logic_error{std::string{name} + " is defined twice"};
}

Function::Registry& Function::Registered() {
    static Registry functions;
    return functions;
}

}  // namespace server
