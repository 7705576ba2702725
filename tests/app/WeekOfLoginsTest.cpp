#include "app/testing/IDebugOptionsPanel.h"
#include "base/events/SignalBus.h"
#include "base/records/Copy.h"
#include "engine/frame/FrameLoop.h"
#include "game/ads/IAdsService.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/ICampaignMissionDatabase.h"
#include "game/signals/ArenaMissionSignals.h"
#include "metagame/config/Lookup.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/ICharacterSkinSetProvider.h"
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

#include <map>
#include <optional>

using namespace rooftop;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// Another mission in the game's campaign changes nothing here: each chain has the same one five times.
class OwnCampaign
{
public:
	OwnCampaign()
		: _campaign(const_cast<CampaignMissionDatabase&>(*Assets::Current().Get<CampaignMissionDatabase>("Campaign"))),
		  _game(CopyOf(_campaign))
	{
		for (CampaignMissionChain& chain : Records(_campaign.Chains))
		{
			List<Owned<MissionDatabaseEntry>>& missions = chain.Levels[0].MissionDatabaseEntries;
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

// A player who answers whatever lies on top a second later, and takes what it gives him. His diary tells what came and what
// he got.
class WeeklyPlayer
{
public:
	WeeklyPlayer(const std::filesystem::path& folder, DateTime now, std::map<std::string, int>& owned)
		: _run(folder), _owned(owned)
	{
		_campaign.emplace();
		WallClock::Current().SetUtcNow(now);
		FrameLoop::Current().Time().SetRealTime(0);
		StartGame(_run.Engine);
		Meet<PromoPremiumOfferViewModel>("offer");
		Meet<PromoCharacterOfferViewModel>("hero for money");
		Meet<PromoNoAdsOfferViewModel>("no ads for money");
		Meet<PremiumSubscriptionOfferViewModel>("subscription", [](auto& offer) { offer.Subscribe.Execute(); });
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
		Meet<PremiumSubscriptionDailyRewardViewModel>("daily cash", [](auto& popup) {
			popup.Collect.Execute();
			popup.Collect.Execute();
			popup.Back.Execute();
		});
		Meet<DailyRewardsPopupViewModel>("calendar", [](auto& popup) {
			for (int tap = 0; tap < 2; ++tap)
				for (const auto& day : popup.RewardsViewModel.Items)
					if (day->RewardState.Value() == DailyRewardState::AvailableForCollect)
						day->ObtainReward.Execute(*day);
		});
		Meet<CommunityLinkViewModel>("our pages", [](auto& popup) {
			popup.OpenFacebookUrl.Execute();
			popup.Close.Execute(); // without waiting for the reward
		});
		_ad = _run.Get<IAdsService>()->OnInterstitialShown.Subscribe([this] { Note("AD"); });
		EXPECT_TRUE(RunToLogin(_run.Engine));
		Pass(16);
	}

	void Win()
	{
		const int level = _run.Get<ICampaignLevelProvider>()->CurrentLevel();
		Diary += Format("\n  mission {0}:", level);
		for (const auto& reward : _run.Get<ICampaignMissionDatabase>()->GetMission(level).RegularReward)
			if (const auto* resource = dynamic_cast<const ResourceContent*>(reward.Get()))
				if (const auto* cash = dynamic_cast<const Cash*>(resource->Resource.Get()))
					_pay = cash->Amount.Value();
		_run.Get<IDebugOptionsPanel>()->Use("Complete Current Level");
		Pass(16);
		if (!_run.Get<IArenaSetProvider>()->Get().CurrentArenaId().IsMissing())
		{
			Note("arena");
			_run.Engine.Services().Signals().Tell(ArenaLeaveRequestedSignal{});
			Pass(16);
		}
		if (IsCampaignResting())
			Diary += "\n  side missions:";
		while (IsCampaignResting())
			WinSideMission();
	}

	void Pass(int seconds)
	{
		for (; seconds > 0; --seconds)
		{
			_run.Engine.Frames(60);
			Count();
			if (_open.empty())
				continue;
			const auto answer = _open.back().second; // which may close it
			answer();
			Count();
		}
	}

	const std::string& OnTop() { return _run.Get<IViewNavigationTrackingService>()->CurrentViewName(); }
	std::vector<std::string> Errors() const { return _run.LoggedAs(LogType::Exception); }

	std::string Diary;

private:
	bool IsCampaignResting() { return _run.Get<IGameStateStorage>()->Get().MissionChainState->IsSideMissionChainActive; }

	void WinSideMission()
	{
		const auto card = _run.Get<IWindowProvider>()->GetPopup<SideMissionSelectionViewModel>(true)->Items[0];
		card->Accept.Execute(card->ChainId.Value());
		Pass(1);
		_pay = Whatever; // chance decides which cards there are
		_run.Get<IDebugOptionsPanel>()->Use("Complete Active Mission");
		Pass(16);
	}

	template<class Model>
	void Meet(const char* name, void (*answer)(Model&) = [](Model& window) { window.Close.Execute(); })
	{
		std::shared_ptr<Model> window;
		if constexpr (std::derived_from<Model, PopupViewModelBase>)
			window = _run.Get<IWindowProvider>()->GetPopup<Model>(true);
		else
			window = _run.Get<IWindowProvider>()->GetScreen<Model>();
		_meetings.push_back(window->Show.Subscribe([this, name, answer, window] {
			if (std::ranges::any_of(_open, [name](const auto& open) { return open.first == name; }))
				return; // somebody asked for it again
			Note(name);
			_open.emplace_back(name, [window, answer] { answer(*window); });
		}));
		_meetings.push_back(window->Hide.Subscribe([this, name] {
			std::erase_if(_open, [name](const auto& open) { return open.first == name; });
		}));
	}

	void Note(const char* name) { Diary += (Diary.empty() || Diary.ends_with(':') ? " " : ", ") + std::string(name); }

	std::map<std::string, int> Belongings()
	{
		const auto wallet = _run.Get<IInventoryService>();
		return {{"cash", wallet->GetCash().Amount.Value()},
			{"premium pass", _run.Get<IBattlePassProvider>()->Get().IsPremiumActivated()},
			{"neon skin", _run.Get<ICharacterSkinSetProvider>()->Get().HasSkin(CharacterSkinId("KorvexNeon"))}};
	}

	void Count()
	{
		for (const auto& [what, amount] : Belongings())
			if (const int change = amount - std::exchange(_owned[what], amount);
				what == "cash" && change && (change == _pay || _pay == Whatever))
			{
				Diary += " paid";
				_pay = 0;
			}
			else if (change)
				Diary += Format(" [+{0} {1}]", change, what);
	}

	std::optional<OwnCampaign> _campaign; // must outlive the run, which refers to its missions
	GameRun _run;
	std::map<std::string, int>& _owned;                               // when he last looked, perhaps yesterday
	std::vector<std::pair<std::string, std::function<void()>>> _open; // the last one is on top
	std::vector<Subscription> _meetings;
	Subscription _ad;
	static constexpr int Whatever = -1;
	int _pay = 0; // for the mission that he wins, whichever that is; a delivery pays more, the sooner it comes
};

struct WeekOfLoginsTest : GameRuns
{};

} // namespace

TEST_F(WeekOfLoginsTest, EachDayHasItsPopupsAndPaysOnce)
{
	std::string diary;
	std::map<std::string, int> owned;
	for (int day = 1; day <= 7; ++day)
	{
		for (int hour : {9, 18})
		{
			WeeklyPlayer player(Folder, DateTime(2026, 3, day, hour, 0, 0, DateTimeKind::Universal), owned);
			if (hour == 9)
			{
				player.Win();
				player.Win();
			}
			diary += Format("Day {0}, {1}:00:", day, hour) + player.Diary + "\n";
			EXPECT_EQ(player.OnTop(), "BattleScreenViewMediator") << diary;
			EXPECT_THAT(player.Errors(), IsEmpty());
		}
	}
	EXPECT_EQ("\n" + diary, R"(
Day 1, 9:00: [+100 cash]
  mission 1: paid, heroes are news
  mission 2: paid, AD
Day 1, 18:00: calendar [+100 cash], look at cash
Day 2, 9:00: calendar [+150 cash], look at cash
  mission 3: paid, AD, offer
  mission 4: paid, first pass, pass
Day 2, 18:00: offer
Day 3, 9:00: calendar [+250 cash], look at cash, AD, no ads for money
  mission 5: paid, hero for money
  side missions: paid, look at hero, our pages paid paid paid paid, new level, pass
  mission 6: paid, arena, AD, subscription, look at cash [+1000 cash]
Day 3, 18:00: our pages [+300 cash]
Day 4, 9:00: daily cash, calendar [+350 cash], look at cash, AD [+1000 cash]
  mission 7: paid
  mission 8: paid
Day 4, 18:00: our pages
Day 5, 9:00: daily cash, calendar [+500 cash], look at cash, AD, no ads for money [+1000 cash]
  mission 9: paid
  mission 10: paid
  side missions: paid, offer paid, look at hero paid, new level, pass paid, AD paid
Day 5, 18:00:
Day 6, 9:00: daily cash, calendar [+1 neon skin], look at skin, heroes, AD [+1000 cash]
  mission 11: paid, hero for money
  mission 12: paid
Day 6, 18:00: AD, no ads for money
Day 7, 9:00: daily cash, calendar, look at skill, heroes, AD [+1000 cash]
  mission 13: paid, arena
  mission 14: paid
Day 7, 18:00: AD
)");
}

TEST_F(WeekOfLoginsTest, AHeroWhoWasCompleteWhenTheGameWasClosedComesAtTheNextLogin)
{
	{
		GameRun game(Folder);
		ASSERT_TRUE(game.Login());
		game.Engine.Frames(60 * 5);
		game.Get<IInventoryService>()->AddCharacterParts(CharacterParts(CharacterId::Varu, 102));
		game.Engine.Frames(1);
	}
	std::map<std::string, int> owned;
	WeeklyPlayer player(Folder, DateTime(2026, 3, 2, 9, 0, 0, DateTimeKind::Universal), owned);
	EXPECT_THAT(player.Diary, HasSubstr("look at hero"));
	EXPECT_EQ(player.OnTop(), "BattleScreenViewMediator");
	EXPECT_THAT(player.Errors(), IsEmpty());
}
