#pragma once

#include "engine/templates/Node.h"

namespace engine {

class TemplateLibrary;

// Works out a template's bases, inclusions, parameters, repeats, changes and slots. What is left is one element for
// each object or record. Throws with the file and line of a fault.
Node ExpandTemplate(TemplateLibrary& library, std::string_view key);

}  // namespace engine
