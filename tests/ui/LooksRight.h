#pragma once

#include "base/ids/LocalizationId.h"

#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

class SceneObject;

// What a player would find wrong with the shown part of a window, on phones of all shapes and in all languages of the
// game: texts that are cut off, and texts and buttons that lie over each other or outside the screen.
std::vector<std::string> FindFaultsOfLook(const SceneObject& window);

// The same of windows that show together.
std::vector<std::string> FindFaultsOfLook(const std::vector<const SceneObject*>& windows);

// A text that is in each language the longest of its kind, such as "Skill/*/Description".
LocalizationId LongestText(std::string_view kind);

} // namespace rooftop
