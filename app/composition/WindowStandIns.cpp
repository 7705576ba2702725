#include "app/composition/WindowStandIns.h"

#include "engine/flow/Waits.h"
#include "ui/battle/ArenaMissionCompleteProgressPopupViewModel.h"
#include "ui/battle/ArenaMissionCompleteViewModel.h"
#include "ui/battle/ArenaProgressViewModel.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/CashIncomeViewModel.h"
#include "ui/battle/CinematicFadePopupModel.h"
#include "ui/battle/ConversationScreenViewModel.h"
#include "ui/battle/EmptyScreenViewModel.h"
#include "ui/battle/InteractionsPopupViewModel.h"
#include "ui/battle/LootBoxPopupViewModel.h"
#include "ui/battle/NextArenaLevelPopupViewModel.h"
#include "ui/battle/QuickTimeEventsPopupViewModel.h"
#include "ui/battle/SideMissionSelectionViewModel.h"
#include "ui/battle/TutorialPopupViewModel.h"
#include "ui/navigation/IUINavigator.h"

namespace rooftop {

namespace {

template<class T> constexpr const WindowKind* Window = &WindowKindOf<T>;

struct KnownWindow
{
	const WindowKind* Kind;
	const char* Name = ""; // by which others ask for the window on top
};

const KnownWindow Shown[] = {
	{Window<EmptyScreenViewModel>, "EmptyScreenMediator"_window},
	{Window<SideMissionSelectionViewModel>},
	{Window<ArenaMissionCompleteViewModel>},
	{Window<LootBoxPopupViewModel>},
	{Window<InteractionsPopupViewModel>},
	{Window<TutorialPopupViewModel>},
	{Window<CashIncomeViewModel>},
	{Window<ArenaProgressViewModel>},
	{Window<ArenaMissionCompleteProgressPopupViewModel>},
	{Window<NextArenaLevelPopupViewModel>},
	{Window<QuickTimeEventsPopupViewModel>},
	{Window<CinematicFadePopupModel>},
};

// From here the player goes back to play.
class PassingMediator final : public AnyWindowMediator
{
public:
	PassingMediator(std::string name, std::shared_ptr<WindowViewModelBase> window,
		IViewNavigationTrackingService& tracking, IUINavigator& navigator)
		: AnyWindowMediator(std::move(name), std::move(window), tracking), _navigator(navigator) {}

private:
	void OnShow() override { WhileShown(Leave()); }

	Flow<> Leave()
	{
		co_await NextUpdate();
		_navigator.Show<BattleScreenViewModel>();
	}

	IUINavigator& _navigator;
};

} // namespace

WindowStandIns::WindowStandIns(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
	IUINavigator& navigator)
{
	for (const KnownWindow& known : Shown)
		_mediators.push_back(std::make_unique<AnyWindowMediator>(known.Name,
			windows.Build(*known.Kind, true), tracking));
	_mediators.push_back(std::make_unique<PassingMediator>("ConversationScreenViewMediator"_window,
		windows.Build<ConversationScreenViewModel>(true), tracking, navigator));
}

} // namespace rooftop
