#pragma once

#include "base/events/Event.h"

#include <string>
#include <string_view>

namespace rooftop {

class DebugOptions;
class ICheatOptions;

// The overlay with the testers' options. They work whether it is shown or not.
class IDebugOptionsPanel
{
public:
	virtual ~IDebugOptionsPanel() = default;

	Event<bool> VisibilityChanged;
	Event<> ValuesChanged; // raised when shown values may have changed by themselves

	// The buttons by which players and testers open the panel.
	bool AreTriggerButtonsEnabled = true; // whether they work now
	bool IsTriggerEnabled = true;         // whether they are there at all
	bool IsErrorNotificationEnabled = false; // it tells of errors in the log

	virtual bool IsVisible() const = 0;
	virtual void Show() = 0;
	virtual void Hide() = 0;

	virtual void AddOptionContainer(ICheatOptions& page) = 0;

	// Presses and sets options one after another: "SetLevel = 3; Set Level". Where several have one name, the group says which is
	// meant, "Toxin/Add", or else it is that of the option before. An error tells what can't be done, and ends the list.
	virtual void Use(std::string_view options) = 0;

	virtual DebugOptions ListOptions() const = 0;

	// All options with their values, as testers see them.
	virtual std::string Print() const = 0;
};

} // namespace rooftop
