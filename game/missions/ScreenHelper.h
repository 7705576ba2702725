#pragma once

#include "base/records/Describe.h"

namespace rooftop {

class IWindowProvider;

enum class ScreenShowType
{
	Show = 0,
	Hide = 1,
	MakeVisible = 2,
	MakeInvisible = 3,
	HideAndMakeInvisible = 4,
	HideAndMakeVisible = 5,
	ShowAndMakeVisible = 6,
	ShowAndMakeInvisible = 7,
};
ENUM(ScreenShowType, Show, Hide, MakeVisible, MakeInvisible, HideAndMakeInvisible, HideAndMakeVisible,
	ShowAndMakeVisible, ShowAndMakeInvisible)

enum class UIScreenType
{
	BattleScreen = 0,
	InputPopup = 1,
	IndicatorsPopup = 2,
	FadeScreen = 3,
	LootBoxPopup = 4,
	TutorialPopup = 5,
	HealthBarSetPopup = 6,
	InteractionsPopup = 7,
	TimerPopup = 8,
	DeliveryProgressPopup = 9,
};
ENUM(UIScreenType, BattleScreen, InputPopup, IndicatorsPopup, FadeScreen, LootBoxPopup, TutorialPopup,
	HealthBarSetPopup, InteractionsPopup, TimerPopup, DeliveryProgressPopup)

// What happens to one window.
struct SetScreenConfig
{
	rooftop::ScreenShowType ScreenShowType = rooftop::ScreenShowType::Show;
	bool StartOnPrepare = false; // already while the mission is being prepared
	bool IsPopupSingle = false;  // if true, the popup is shared by all who ask for it like this
	UIScreenType ScreenType = UIScreenType::BattleScreen;

	DESCRIBED(SetScreenConfig)
};

// Applies the configurations that are meant for the preparation, or all others.
void SetActiveScreens(IWindowProvider& windows, const List<SetScreenConfig>& screens, bool isPreparing = false);

// Configurations for all that is on the screen during a mission. The stick and the buttons aren't only made invisible but also
// hidden, so that nobody goes on holding them.
List<SetScreenConfig> MissionScreens(ScreenShowType type);

// What covers the picture around a cutscene.
List<SetScreenConfig> FadeScreen(bool isVisible, bool startOnPrepare = false);

} // namespace rooftop
