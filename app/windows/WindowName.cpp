/*
 * Links each `WindowName` into one list, from which the content rule "window" collects its names.
 */
#include "app/windows/WindowName.h"

#include "engine/assets/ContentRule.h"

#include <utility>

namespace rooftop {

namespace {

// `constinit`, because names in other files may link themselves during static initialization, in
// whatever order that runs.
constinit const WindowName* firstName = nullptr;

const ContentNames windowNames("window", nullptr, [](const AssetLibrary&, ContentNames::Set& names) {
	for (const WindowName* window = firstName; window; window = window->Next)
		names.insert(window->Name);
});

} // namespace

WindowName::WindowName(const char* name) : Name(name), Next(std::exchange(firstName, this)) {}

} // namespace rooftop
