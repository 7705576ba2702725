/*
 * Shows, hides and fades the windows of a battle from lists of SetScreenConfig. MissionScreens and
 * FadeScreen only build such lists; nothing changes on the screen until SetActiveScreens gets one,
 * finds the window of each entry that is due and runs its commands.
 */
#include "game/missions/ScreenHelper.h"

#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/bars/HealthBarSetPopupViewModel.h"
#include "ui/battle/cash/LootBoxPopupViewModel.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/battle/marks/IndicatorsPopupViewModel.h"
#include "ui/battle/marks/InteractionsPopupViewModel.h"
#include "ui/battle/marks/TutorialPopupViewModel.h"
#include "ui/battle/missions/DeliveryProgressViewModel.h"
#include "ui/battle/missions/TimerPopupViewModel.h"
#include "ui/battle/vignettes/CinematicFadePopupModel.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

DESCRIBE(SetScreenConfig, ScreenShowType, StartOnPrepare, IsPopupSingle, ScreenType)

namespace {

const WindowKind& KindOf(UIScreenType screen)
{
	// Indexed by the number of the UIScreenType, so the order here must follow that enum, and a
	// new screen needs its entry at the same place.
	static constexpr const WindowKind* Kinds[] = {&WindowKindOf<BattleScreenViewModel>,
		&WindowKindOf<InputPopupViewModel>, &WindowKindOf<IndicatorsPopupViewModel>,
		&WindowKindOf<CinematicFadePopupModel>, &WindowKindOf<LootBoxPopupViewModel>,
		&WindowKindOf<TutorialPopupViewModel>, &WindowKindOf<HealthBarSetPopupViewModel>,
		&WindowKindOf<InteractionsPopupViewModel>, &WindowKindOf<TimerPopupViewModel>,
		&WindowKindOf<DeliveryProgressViewModel>};
	return *Kinds[static_cast<int>(screen)];
}

// Splits a combined type into its two commands, with showing or hiding first and visibility
// second: HideAndMakeVisible runs Hide, then MakeVisible. A plain type runs just one.
void Set(WindowViewModelBase& window, ScreenShowType type)
{
	using enum ScreenShowType;
	if (type == Show || type == ShowAndMakeVisible || type == ShowAndMakeInvisible)
		window.TryShow.Execute();
	if (type == Hide || type == HideAndMakeVisible || type == HideAndMakeInvisible)
		window.Hide.Execute();
	if (type == MakeVisible || type == ShowAndMakeVisible || type == HideAndMakeVisible)
		window.MakeVisible.Execute();
	if (type == MakeInvisible || type == ShowAndMakeInvisible || type == HideAndMakeInvisible)
		window.MakeInvisible.Execute();
}

} // namespace

// Each entry belongs to one of two passes, chosen by its StartOnPrepare, so a list that mixes both
// needs a call with true and another with false. Entries are applied in the order of the list.
void SetActiveScreens(IWindowProvider& windows, const List<SetScreenConfig>& screens, bool isPreparing)
{
	for (const SetScreenConfig& screen : screens)
		if (screen.StartOnPrepare == isPreparing)
			Set(*windows.GetWindow(KindOf(screen.ScreenType), screen.IsPopupSingle), screen.ScreenShowType);
}

List<SetScreenConfig> MissionScreens(ScreenShowType type)
{
	using enum UIScreenType;
	// The input popup is also hidden or shown when the others merely change their visibility.
	// MakeInvisible thus yields eight entries with MakeInvisible and one, for InputPopup, with
	// HideAndMakeInvisible; other types go to all nine unchanged.
	ScreenShowType input = type;
	if (type == ScreenShowType::MakeInvisible)
		input = ScreenShowType::HideAndMakeInvisible;
	else if (type == ScreenShowType::MakeVisible)
		input = ScreenShowType::ShowAndMakeVisible;
	List<SetScreenConfig> screens;
	// The fade screen isn't among these, so it has to be set through FadeScreen. StartOnPrepare is
	// false for all of them, so a preparing pass skips them.
	for (UIScreenType screen : {BattleScreen, IndicatorsPopup, LootBoxPopup, InputPopup, TutorialPopup, HealthBarSetPopup,
			 InteractionsPopup, TimerPopup, DeliveryProgressPopup})
		screens.Add({screen == InputPopup ? input : type, false, true, screen});
	return screens;
}

// A list of one entry that changes only the visibility and neither shows nor hides the window.
List<SetScreenConfig> FadeScreen(bool isVisible, bool startOnPrepare)
{
	return {{isVisible ? ScreenShowType::MakeVisible : ScreenShowType::MakeInvisible, startOnPrepare, true,
		UIScreenType::FadeScreen}};
}

} // namespace rooftop
