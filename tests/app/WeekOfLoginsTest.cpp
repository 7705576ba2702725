/*
 * Plays a week of logins, two a day, and checks that the cash in the game equals what windows and
 * missions offered. The players share one save folder, so each continues the game of the one
 * before. A player registers answers for the windows he may meet, logs in, and then Pass runs
 * frames and answers the topmost open window once a second. Rewards are added to Promised once
 * although they are tapped twice, so a double payment shows up as a difference in cash.
 */
#include "app/testing/IDebugOptionsPanel.h"
#include "base/events/SignalBus.h"
#include "base/records/Copy.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionProviders.h"
#include "game/signals/ArenaMissionSignals.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/promotions/ICommunityLinkConfiguration.h"
#include "metagame/config/promotions/IPremiumSubscriptionConfiguration.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"
#include "tests/app/GameRuns.h"
#include "ui/battle/missions/SideMissionSelectionViewModel.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/CommunityLinkViewModel.h"
#include "ui/progress/BattlePassScreenModel.h"
#include "ui/progress/DistrictProgressionLevelUpViewModel.h"
#include "ui/rewards/CharacterObtainedScreenViewModel.h"
#include "ui/rewards/ClaimCashScreenViewModel.h"
#include "ui/rewards/DailyRewardsPopupViewModel.h"
#include "ui/rewards/UnlockFeatureScreenViewModel.h"
#include "ui/rewards/UnlockProgressionViewModels.h"
#include "ui/rewards/UnlockSkillScreenViewModel.h"
#include "ui/rewards/UnlockSkinScreenViewModel.h"
#include "ui/shop/AdsPopupViewModel.h"
#include "ui/shop/PremiumSubscriptionDailyRewardViewModel.h"
#include "ui/shop/PremiumSubscriptionOfferViewModel.h"
#include "ui/shop/PromoCharacterOfferViewModel.h"
#include "ui/shop/PromoNoAdsOfferViewModel.h"
#include "ui/shop/PromoPremiumOfferViewModel.h"

#include <functional>
#include <optional>

using namespace rooftop;
using testing::Contains;
using testing::IsEmpty;

namespace {

// Another mission in the game's campaign changes nothing here: each chain has the same one five times.
class OwnCampaign
{
public:
	// The database is a shared asset that is changed in place, so the copy for the destructor has
	// to be made before the chains are touched.
	OwnCampaign()
		: _campaign(const_cast<CampaignMissionDatabase&>(*Assets::Current().Get<CampaignMissionDatabase>("Campaign"))),
		  _game(CopyOf(_campaign))
	{
		for (CampaignMissionChain& chain : Records(_campaign.Chains))
		{
			List<Owned<MissionDatabaseEntry>>& missions = chain.Levels[0].MissionDatabaseEntries;
			// Taken out of the list first, as Clear would destroy the mission that is copied
			// below. A chain of three different missions ends up as the first of them five times.
			const Owned<MissionDatabaseEntry> mission = missions.TakeAt(0);
			missions.Clear();
			for (int i = 0; i < 5; ++i)
				missions.Add(CopyOf(*mission));
		}
	}
	~OwnCampaign() { _campaign = std::move(*_game); }

private:
	CampaignMissionDatabase& _campaign;
	Owned<CampaignMissionDatabase> _game;
};

// Content other than cash counts as 0, so callers may pass a reward of another kind without
// checking it.
int CashIn(const IContent& content)
{
	const auto* resource = dynamic_cast<const ResourceContent*>(&content);
	const auto* cash = resource ? dynamic_cast<const Cash*>(resource->Resource.Get()) : nullptr;
	return cash ? cash->Amount.Value() : 0;
}

// A player who answers whatever lies on top a second later, and taps twice on what it gives him.
class WeeklyPlayer
{
public:
	WeeklyPlayer(const std::filesystem::path& folder, DateTime now) : _run(folder)
	{
		// Filled only now, when the run has been constructed, because it takes the campaign from
		// the current assets.
		_campaign.emplace();
		WallClock::Current().SetUtcNow(now);
		StartGame(_run.Engine);
		// Windows are registered before RunToLogin, since one shown earlier than its subscription
		// would be missing from Came and would get no answer. Where no answer is given here, the
		// window is just closed.
		Meet<PromoPremiumOfferViewModel>("offer");
		Meet<PromoCharacterOfferViewModel>("hero for money");
		Meet<PromoNoAdsOfferViewModel>("no ads for money");
		Meet<PremiumSubscriptionOfferViewModel>("subscription", [this](auto& offer) {
			offer.Subscribe.Execute();
			Promised += CashIn(*_run.Get<IPremiumSubscriptionConfiguration>()->DailyReward().Content);
		});
		Meet<AdsPopupViewModel>("rectangle ad");
		Meet<ClaimCashScreenViewModel>("look at cash");
		Meet<CharacterObtainedScreenViewModel>("look at hero");
		Meet<UnlockSkinScreenViewModel>("look at skin");
		Meet<UnlockSkillScreenViewModel>("look at skill");
		Meet<UnlockFeatureScreenViewModel>("heroes are news");
		Meet<UnlockBattlePassViewModel>("first pass");
		Meet<DistrictProgressionLevelUpViewModel>("new level");
		Meet<BattlePassScreenModel>("pass");
		Meet<SkillsScreenViewModel>("heroes", [](auto& screen) { screen.Back.Execute(); });
		Meet<PremiumSubscriptionDailyRewardViewModel>("daily cash", [this](auto& popup) {
			// Summed up before collecting, while the rewards are still marked as ready; the others
			// add 0.
			for (const auto& reward : popup.RewardViewModels)
				Promised += reward->IsReady.Value() ? reward->ContentItemViewModel.Amount.Value() : 0;
			popup.Collect.Execute();
			popup.Collect.Execute();
			popup.Back.Execute();
		});
		Meet<DailyRewardsPopupViewModel>("calendar", [this](auto& popup) {
			for (const auto& day : popup.RewardsViewModel.Items)
				if (day->RewardState.Value() == DailyRewardState::AvailableForCollect)
				{
					Promised += day->RewardAmount.Value();
					day->ObtainReward.Execute(*day);
					day->ObtainReward.Execute(*day);
				}
		});
		Meet<CommunityLinkViewModel>("our pages", [this](auto& popup) {
			// Kept apart from Promised, because he closes the popup before the reward arrives and
			// the cash is expected by the next login. A link visited before promises nothing.
			if (popup.FacebookLinkState.Value() == CommunityLinkState::NotVisited)
				PromisedForNextTime += CashIn(_run.Get<ICommunityLinkConfiguration>()->Reward());
			popup.OpenFacebookUrl.Execute();
			popup.OpenFacebookUrl.Execute();
			popup.Close.Execute(); // without waiting for the reward
		});
		EXPECT_TRUE(RunToLogin(_run.Engine));
		Pass(16);
	}

	// Wins the campaign mission, leaves the arena if he is then in one, and plays side missions,
	// taking the first card each time, until their chain is no longer active.
	void Win()
	{
		Finish("Complete Current Level");
		if (!_run.Get<IArenaSetProvider>()->Get().CurrentArenaId().IsMissing())
		{
			_run.Engine.Services().Signals().Tell(ArenaLeaveRequestedSignal{});
			Pass(16);
		}
		while (_run.Get<IGameStateStorage>()->Get().MissionChainState->IsSideMissionChainActive)
		{
			const auto card = _run.Get<IWindowProvider>()->GetPopup<SideMissionSelectionViewModel>(true)->Items[0];
			card->Accept.Execute(card->ChainId.Value());
			Pass(1);
			Finish("Complete Active Mission");
		}
	}

	int Cash() { return _run.Get<IInventoryService>()->GetCash().Amount.Value(); }
	const std::string& OnTop() { return _run.Get<IViewNavigationTrackingService>()->CurrentViewName(); }
	std::vector<std::string> Errors() const { return _run.LoggedAs(LogType::Exception); }

	std::vector<std::string> Came;    // the windows that he has met
	std::vector<std::string> Covered; // those over which another one came
	int Promised = 0;                 // cash, by these and by his missions
	int PromisedForNextTime = 0;

private:
	// The reward is read before the option is used, as another mission may be the current one
	// afterwards. The option is used twice but the reward is counted once.
	void Finish(std::string_view option)
	{
		const auto mission = _run.Get<ICurrentMissionInfoProvider>()->CurrentMissionInfo();
		ASSERT_TRUE(mission);
		for (const auto& reward : mission->GetReward(true))
			Promised += CashIn(*reward);
		_run.Get<IDebugOptionsPanel>()->Use(option);
		_run.Get<IDebugOptionsPanel>()->Use(option);
		Pass(16);
	}

	// A second is 60 frames, and at most one window is answered after each. The answer is copied
	// out of the list because closing a window runs its Hide handler, which erases the entry and
	// with it the function being called.
	void Pass(int seconds)
	{
		for (; seconds > 0; --seconds)
		{
			_run.Engine.Frames(60);
			if (_open.empty())
				continue;
			const auto answer = _open.back().second; // which may close it
			answer();
		}
	}

	// Follows a window's Show and Hide so that _open mirrors what is on the screen. Entries are
	// found and erased by name, so the names must differ between windows.
	template<class Model>
	void Meet(
		const char* name, std::function<void(Model&)> answer = [](Model& window) { window.Close.Execute(); })
	{
		std::shared_ptr<Model> window;
		if constexpr (std::derived_from<Model, PopupViewModelBase>)
			window = _run.Get<IWindowProvider>()->GetPopup<Model>(true);
		else
			window = _run.Get<IWindowProvider>()->GetScreen<Model>();
		_meetings.push_back(window->Show.Subscribe([this, name, answer, window] {
			if (std::ranges::any_of(_open, [name](const auto& open) { return open.first == name; }))
				return; // somebody asked for it again
			// A window still open when another arrives is noted, for example as "calendar by our
			// pages".
			for (const auto& open : _open)
				if (open.first != "daily cash") // nothing waits for it
					Covered.push_back(open.first + " by " + name);
			Came.emplace_back(name);
			_open.emplace_back(name, [window, answer] { answer(*window); });
		}));
		_meetings.push_back(window->Hide.Subscribe([this, name] {
			std::erase_if(_open, [name](const auto& open) { return open.first == name; });
		}));
	}

	std::optional<OwnCampaign> _campaign; // must outlive the run, which refers to its missions
	GameRun _run;
	std::vector<std::pair<std::string, std::function<void()>>> _open; // the last one is on top
	std::vector<Subscription> _meetings;
};

struct WeekOfLoginsTest : GameRuns
{};

} // namespace

TEST_F(WeekOfLoginsTest, EachDayHasOneCalendarAndNothingIsPaidTwice)
{
	int promised = 100; // what a new game begins with
	for (int day = 1; day <= 7; ++day)
	{
		long calendars = 0;
		for (int hour : {9, 18})
		{
			SCOPED_TRACE(Format("Day {0}, {1}:00", day, hour));
			WeeklyPlayer player(Folder, DateTime(2026, 3, day, hour, 0, 0, DateTimeKind::Universal));
			if (hour == 9)
			{
				player.Win();
				player.Win();
			}
			// Promised goes in before the check and PromisedForNextTime after it. If the link is
			// worth 50 and is visited in the morning, the 50 are missing from the morning's cash
			// and expected in the evening's.
			promised += player.Promised;
			calendars += std::ranges::count(player.Came, "calendar");
			EXPECT_EQ(player.Cash(), promised) << testing::PrintToString(player.Came);
			EXPECT_EQ(player.OnTop(), "BattleScreenViewMediator") << testing::PrintToString(player.Came);
			EXPECT_THAT(player.Covered, IsEmpty());
			EXPECT_THAT(player.Errors(), IsEmpty());
			promised += player.PromisedForNextTime;
		}
		// Counted over both logins of the day, so a second calendar in the evening fails as much
		// as a day without one.
		EXPECT_EQ(calendars, 1) << "on day " << day;
	}
}
