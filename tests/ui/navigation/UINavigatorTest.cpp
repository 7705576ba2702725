/*
 * Drives a navigator with the configured transition rules but windows without views, and compares
 * the lines left when windows are told to show or hide. The navigator gets its models from the
 * Windows provider, which subscribes to each once and appends to a list. Told() takes that list
 * away, so a check sees just what happened since the last call. Order counts where ElementsAre or
 * an index is used; the other checks ask only whether a line is there.
 */
#include "ui/navigation/UINavigator.h"

#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/talks/ConversationScreenViewModel.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/navigation/NavigatorConfig.h"
#include "ui/navigation/WindowModelsFactory.h"
#include "ui/popups/FadePopupViewModel.h"
#include "ui/popups/LoadingPopupViewModel.h"
#include "ui/progress/DistrictProgressionLevelUpViewModel.h"
#include "ui/progress/DistrictProgressionViewModel.h"
#include "ui/rewards/ClaimCashScreenViewModel.h"
#include "ui/rewards/UnlockFeatureScreenViewModel.h"
#include "ui/rewards/UnlockSkillScreenViewModel.h"
#include "ui/rewards/UnlockSkinScreenViewModel.h"

#include <set>

using namespace rooftop;
using testing::ElementsAre;
using testing::IsSupersetOf;
using testing::Not;
using testing::Contains;

namespace {

// Gives windows without views and notes what they are told.
class Windows : public IWindowProvider
{
public:
	std::vector<std::string> Told;

	auto Note(std::string line)
	{
		return [this, line] { Told.push_back(line); };
	}

	std::shared_ptr<WindowViewModelBase> GetWindow(const WindowKind& kind, bool asSingle) override
	{
		std::shared_ptr<WindowViewModelBase> window = _factory.Build(kind, asSingle);
		// A window that was given before is not subscribed to again, or one show would be noted
		// twice.
		if (_known.insert(window.get()).second)
		{
			_listening.push_back(window->TryShow.Subscribe(Note("show " + kind.Type.Name())));
			_listening.push_back(window->Hide.Subscribe(Note("hide " + kind.Type.Name())));
		}
		return window;
	}

private:
	WindowModelsFactory _factory;
	std::set<const WindowViewModelBase*> _known;
	std::vector<Subscription> _listening;
};

class BossScreenViewModel : public BattleScreenViewModel
{
};

class UINavigatorTest : public testing::Test
{
protected:
	// Leaves the list empty, so a call without a check drops the lines of the preparation.
	std::vector<std::string> Told() { return std::exchange(_windows.Told, {}); }

	const NavigatorConfig _config = GetNavigatorConfig();
	Windows _windows;
	// Built from the two members above, which therefore have to be declared first.
	UINavigator _made{_config, _windows};
	IUINavigator& _navigator = _made;
};

} // namespace

TEST_F(UINavigatorTest, PlaysPopupsGoWithTheBattleScreenAndComeBackWithIt)
{
	_navigator.Show<BattleScreenViewModel>();
	EXPECT_THAT(Told(), ElementsAre("show BattleScreenViewModel"));

	_navigator.Show<SkillsScreenViewModel>();
	std::vector<std::string> told = Told();
	// The old screen hides first and the new one shows last, which leaves 18 lines for the popups
	// between them.
	ASSERT_EQ(told.size(), 20u);
	EXPECT_EQ(told.front(), "hide BattleScreenViewModel");
	EXPECT_EQ(told[1], "hide CombatMessagesViewModel");
	EXPECT_EQ(told[17], "show ResourcesPopupViewModel");
	EXPECT_EQ(told[18], "hide CinematicFadePopupModel");
	EXPECT_EQ(told.back(), "show SkillsScreenViewModel");
	EXPECT_THAT(told, Not(Contains("hide TutorialPopupViewModel")));

	_navigator.Back();
	told = Told();
	// The popup that came with the skills screen goes first. The fade popup returns at 20, with
	// three more popup lines before the screen itself at 24.
	ASSERT_EQ(told.size(), 25u);
	EXPECT_EQ(told.front(), "hide SkillsScreenViewModel");
	EXPECT_EQ(told[1], "hide ResourcesPopupViewModel");
	EXPECT_THAT(told, IsSupersetOf({"show TutorialPopupViewModel", "show CashIncomeViewModel"}));
	EXPECT_EQ(told[20], "show CinematicFadePopupModel");
	EXPECT_EQ(told.back(), "show BattleScreenViewModel");
}

TEST_F(UINavigatorTest, PairsWithoutActionsOrRulesLeaveThePopupsAlone)
{
	_navigator.Show<BattleScreenViewModel>();
	_navigator.Show<ConversationScreenViewModel>();
	_navigator.Back();
	_navigator.Show<DistrictProgressionLevelUpViewModel>();
	Told();
	_navigator.Back();
	EXPECT_THAT(Told(), ElementsAre("hide DistrictProgressionLevelUpViewModel", "show BattleScreenViewModel"));

	// Made here and not by the provider, so its own show and hide leave no line. It derives from
	// BattleScreenViewModel, yet the rule from there to the skills screen, worth 18 popup lines in
	// the test above, does not apply to it.
	_navigator.Show(std::make_shared<BossScreenViewModel>());
	_navigator.Show<SkillsScreenViewModel>();
	EXPECT_THAT(Told(), ElementsAre("hide BattleScreenViewModel", "show SkillsScreenViewModel"))
		<< "rules mean exactly the classes that they name";
}

TEST_F(UINavigatorTest, NothingLeadsBackFromTheLoadingAndTheFadePopup)
{
	_navigator.Show<BattleScreenViewModel>();
	_navigator.Show<FadePopupViewModel>(true);
	Told();
	bool isCalled = false;
	// With the fade popup on top no window is told anything and the callback is not called.
	_navigator.Back([&] { isCalled = true; });
	EXPECT_THAT(Told(), ElementsAre());
	EXPECT_FALSE(isCalled);

	_navigator.Show<LoadingPopupViewModel>(true);
	_navigator.Show<BattleScreenViewModel>();
	EXPECT_THAT(Told(), IsSupersetOf({"show VignettePopupViewModel", "show QuickTimeEventsPopupViewModel"}));
	// From the battle screen Back does lead to the loading popup, but the popups shown on the way
	// in are not hidden by it.
	_navigator.Back();
	EXPECT_THAT(Told(), ElementsAre("hide BattleScreenViewModel", "show LoadingPopupViewModel"));
}

TEST_F(UINavigatorTest, PlayHasAllItsPopupsWhateverCameBeforeIt)
{
	_navigator.Show<LoadingPopupViewModel>(true);
	_navigator.Show<UnlockSkinScreenViewModel>();
	_navigator.Show<BattleScreenViewModel>();
	EXPECT_THAT(Told(), Contains("show QuickTimeEventsPopupViewModel")) << "no car could be stopped without it";
}

TEST_F(UINavigatorTest, NewsIsSeenWhileTheScreenIsDarkAndItIsDarkAgainAfterIt)
{
	auto look = [&]<class News>(std::type_identity<News>) {
		SCOPED_TRACE(WindowKindOf<News>.Type.Name());
		_navigator.Show<BattleScreenViewModel>();
		Told();
		_navigator.Show<News>();
		EXPECT_THAT(Told(), Contains("hide CinematicFadePopupModel"));
		if (std::is_same_v<News, DistrictProgressionLevelUpViewModel>) // leads on to its rewards
		{
			// Back from this window to the battle screen moves no popup, so the fade popup has to
			// return in one of the steps after it.
			_navigator.Back();
			_navigator.Show<DistrictProgressionViewModel>();
		}
		_navigator.Show<BattleScreenViewModel>();
		EXPECT_THAT(Told(), Contains("show CinematicFadePopupModel"));
	};
	look(std::type_identity<DistrictProgressionLevelUpViewModel>());
	look(std::type_identity<UnlockFeatureScreenViewModel>());
	look(std::type_identity<UnlockSkinScreenViewModel>());
	look(std::type_identity<UnlockSkillScreenViewModel>());
	look(std::type_identity<ClaimCashScreenViewModel>());
}

TEST_F(UINavigatorTest, TheSameWindowAgainStaysAndIsShownAgain)
{
	using Window = const WindowViewModelBase;
	std::vector<Window*> shown;
	std::vector<Window*> hidden;
	auto show = _navigator.OnShowScreen.Subscribe([&](Window& window) { shown.push_back(&window); });
	auto hide = _navigator.OnHideScreen.Subscribe([&](Window& window) { hidden.push_back(&window); });

	auto skills = _navigator.Show<SkillsScreenViewModel>();
	_navigator.Show<SkillsScreenViewModel>();
	EXPECT_THAT(Told(), ElementsAre("show SkillsScreenViewModel", "show SkillsScreenViewModel"));
	_navigator.Show<ConversationScreenViewModel>();
	EXPECT_THAT(hidden, ElementsAre()) << "only going back tells of a window that was left";
	_navigator.Back();
	_navigator.Back();
	// Three calls of Show and two of Back make five, while only the two Backs count as hidden: the
	// conversation first, then the skills window.
	EXPECT_EQ(shown.size(), 5u);
	EXPECT_EQ(hidden.size(), 2u);
	EXPECT_EQ(hidden.back(), skills.get());
}

TEST_F(UINavigatorTest, EachPairOfWindowsHasOneRule)
{
	// Kinds are compared by address and direction counts, so the way back is another pair. A pair
	// listed twice would make the set smaller than the list: three rules with one repeated give 2
	// against 3.
	std::set<std::pair<const WindowKind*, const WindowKind*>> pairs;
	for (const WindowTransition& rule : _config.TransitionActions)
		pairs.emplace(rule.From, rule.To);
	EXPECT_EQ(pairs.size(), _config.TransitionActions.size());
}
