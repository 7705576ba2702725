#pragma once

#include "base/ids/DistrictId.h"

#include <string>

namespace rooftop {

class IUINavigator;
class IWindowProvider;

// Leads the player to the rewards of the battle pass or of a district.
class ProgressionGuide
{
public:
	ProgressionGuide(IUINavigator& navigator, IWindowProvider& windows) : _navigator(navigator), _windows(windows) {}

	void ShowBattlePass();

	// The screen reports from where it was opened. There the player also sees how a new district opens, if there is one.
	void ShowDistrict(const DistrictId& district, const std::string& openedFrom, const DistrictId& unlocked = {});

private:
	IUINavigator& _navigator;
	IWindowProvider& _windows;
};

} // namespace rooftop
