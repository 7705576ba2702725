#pragma once

#include <string>
#include <vector>

namespace rooftop {

class SceneObject;

// What a player would find wrong with the shown part of a window, on phones of all shapes and in all languages of the
// game: texts that are cut off, and texts and buttons that lie over each other or outside the screen.
std::vector<std::string> FindFaultsOfLook(const SceneObject& window);

// The same of windows that show together.
std::vector<std::string> FindFaultsOfLook(const std::vector<const SceneObject*>& windows);

} // namespace rooftop
