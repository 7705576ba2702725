/*
 * Uses the testers' options on a real run and checks what they do to cash, skills, heroes,
 * missions, enemies, popups and the panel itself. TestersPages logs in and waits for a mission and
 * a player before a test begins. Use then hands a text of options to the panel; some act at once,
 * others need frames, for which PassUntil or a fixed number of frames is used. The tests built
 * directly on GameRuns make their own runs, since they need an earlier moment of the game or a
 * second run in the same Folder.
 */
#include "app/testing/DebugPanelView.h"
#include "app/testing/ICampaignMissionCheatOptions.h"
#include "app/testing/IDebugOptionsPanel.h"
#include "app/testing/snapshots/GameSnapshotsProvider.h"
#include "base/ids/DistrictId.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/phone/AppLife.h"
#include "engine/phone/AttributionStandIn.h"
#include "engine/preferences/Preferences.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/WeaponController.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/enemies/IEnemyGroupService.h"
#include "game/interactions/IInventoryDecorator.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/ICampaignMissionDatabase.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionState.h"
#include "game/movement/IInputManager.h"
#include "game/movement/InputStates.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/WebSpawnConfig.h"
#include "game/skills/webs/MathWeb.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitPreset.h"
#include "game/units/animator/UnitAnimator.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/districts/IDistrictProgressionProvider.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/player/IInternalStatsProvider.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "tests/app/GameRuns.h"
#include "tests/play/Touches.h"
#include "ui/battle/bars/PlayerStatusViewModel.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/popups/SettingsPopupViewModel.h"
#include "ui/rewards/DailyRewardsPopupViewModel.h"
#include "ui/shop/PremiumSubscriptionOfferViewModel.h"
#include "ui/shop/PromoCharacterOfferViewModel.h"
#include "ui/shop/PromoNoAdsOfferViewModel.h"
#include "ui/shop/PromoPremiumOfferViewModel.h"

#include <gmock/gmock.h>

using namespace rooftop;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// In the middle of the first mission.
struct TestersPages : GameRuns
{
	TestersPages()
	{
		// Throws because the ASSERT macros return from the function and can't be used in a
		// constructor. The exception fails the test.
		if (!Run.Login())
			throw InvalidOperationException("The game didn't get to its login.");
		PassUntil([this] { return Get<ICurrentMissionLoopProvider>().CurrentMissionLoop() && Get<IPlayerProvider>().Player(); });
		// Drops the lines logged on the way here, so that a test looks at what it caused itself.
		Run.Lines.clear();
	}

	template<class Service>
	Service& Get() { return Run.Engine.Services().Resolve<Service>(); }

	void Use(std::string_view options) { Get<IDebugOptionsPanel>().Use(options); }

	template<class Condition>
	bool PassUntil(Condition condition)
	{
		// The condition is asked before each frame and once more at the end. If it already holds
		// no frame runs, and it has to bear being called repeatedly.
		constexpr int Minute = 60 * 60;
		for (int frame = 0; frame < Minute && !condition(); ++frame)
			Run.Engine.Frames(1);
		return condition();
	}

	std::vector<Ref<IUnit>> TestersEnemies() { return Get<IEnemyGroupService>().Get(EnemyGroupId("DebugMission")); }

	GameRun Run{Folder};
};

} // namespace

TEST_F(TestersPages, GiveAndTake)
{
	const int cash = Get<IInventoryDecorator>().Cash().Value();
	// Taking 500 stops at 0. From there 100, 100000 and 20 make 100120, which equals cash + 100020
	// for a start of 100. The sum below fits that start alone, so it has to change along with the
	// cash of a new game.
	Use("Cash/Value = -500; Cash/Add");
	EXPECT_EQ(Run.Get<IInventoryService>()->GetCash().Amount.Value(), 0);
	Use("Cash/Value = 100; Cash/Add");
	Use("Cash/Add +100000; Cash/Value = 20; Cash/Add; Toxin/Add +100000");
	EXPECT_EQ(Get<IInventoryDecorator>().Cash().Value(), cash + 100020);
	EXPECT_EQ(Get<IInventoryDecorator>().Toxin().Value(), 100000);

	const auto skills = Run.Get<ISkillProvider>();
	const SkillId strike("KorvexWebStrike");
	Use("Select Skill = KorvexWebStrike; Character Skills/Unlock");
	EXPECT_TRUE(skills->Get(strike)->IsObtained());
	// Yank is unlocked before Strike is locked, because he uses the web launcher for both. Strike
	// has to be disabled while the launcher stays enabled for Yank.
	Use("Select Skill = KorvexWebYank; Character Skills/Unlock; Select Skill = KorvexWebStrike; Character Skills/Lock");
	EXPECT_FALSE(skills->Get(strike)->IsObtained());
	const IActiveSkillsManager& moves = Get<IPlayerProvider>().Player()->CombatManager().ActiveSkills();
	EXPECT_FALSE(moves.Get("KorvexWebStrike")->IsEnabled());
	EXPECT_TRUE(moves.Get("KorvexWebLauncher")->IsEnabled()) << "he yanks with it, too";
	// Unlocking skills through the panel has to leave the cash alone.
	EXPECT_EQ(Get<IInventoryDecorator>().Cash().Value(), cash + 100020);

	// Varu is unlocked without being played. Korvex is the hero in play, so locking him has to do
	// nothing and log no exception.
	Use("Select Character = Varu; Unlock Character; Select Character = Korvex; Lock Character");
	EXPECT_TRUE(Run.Get<ICharacterProvider>()->Get(CharacterId("Varu"))->IsObtained());
	EXPECT_TRUE(Run.Get<ICharacterProvider>()->Get(CharacterId("Korvex"))->IsObtained()) << "he is being played";
	EXPECT_THAT(Run.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(TestersPages, ShowWhatAUnitLooksLike)
{
	Use("Show Preset"); // whoever stands first
	Use("Preset = Gunman; Show Preset");
	const SceneObject* model = Scenes::Current().FindObject("Gunman");
	ASSERT_TRUE(model);
	// The model carries its weapon but has no IUnit, so it is a figure to look at and not another
	// fighter.
	EXPECT_TRUE(model->FindInChildren<WeaponController>());
	EXPECT_FALSE(model->FindInChildren<IUnit>());
	Use("View Type = Batches; View Direction = 90");
	Run.Engine.Frames(60);
	EXPECT_THAT(Get<IDebugOptionsPanel>().Print(), HasSubstr(" at most"));
	EXPECT_THAT(Run.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(TestersPages, MoveProgress)
{
	const auto track = [&] { return Run.Get<IBattlePassProvider>()->Get().LevelInfo(); };
	const int level = track().Level;
	Use("Battle Pass/Complete Level; District Progression/District = Business; District Progression/Complete Level");
	EXPECT_EQ(track().Level, level + 1);
	EXPECT_EQ(track().ExperienceInLevel, 0);
	EXPECT_GT(Run.Get<IDistrictProgressionProvider>()->GetProgression(DistrictId::Business).Experience(), 0);
	// The level has just begun, with 0 experience in it, so taking 5 falls back into the level
	// before.
	Use("Battle Pass/Add Experience = -5; Battle Pass/Add Experience");
	EXPECT_EQ(track().Level, level);

	Use("SetLevel = 5; Set Level"); // before that it earns nothing
	const int kills = Run.Get<IBattlePassProvider>()->Get().Experience();
	Use("Game Metric: Select District/District = Business; Game Metric: Kill Enemy/Count = 30; Game Metric: Kill Enemy/Send");
	EXPECT_GT(Run.Get<IBattlePassProvider>()->Get().Experience(), kills);
	EXPECT_THAT(Run.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(TestersPages, ShowOffersAndAds)
{
	const auto expectPopup = [&]<class Popup>(std::string_view options) {
		// The popup is fetched and subscribed to before the options are used, so its Show can't be
		// missed. Afterwards it is hidden and given 90 frames to go, so it doesn't stand in the
		// way of the next one.
		const auto popup = Get<IPopupProvider>().Get<Popup>(true);
		bool isShown = false;
		const Subscription show = popup->Show.Subscribe([&] { isShown = true; });
		Use(options);
		Run.Engine.Frames(90);
		EXPECT_TRUE(isShown) << options;
		popup->Hide.Execute();
		Run.Engine.Frames(90);
	};
	expectPopup.operator()<PromoCharacterOfferViewModel>("Show Offer/promo.vuvavor");
	expectPopup.operator()<PromoNoAdsOfferViewModel>("Show Offer/noads");
	expectPopup.operator()<PremiumSubscriptionOfferViewModel>("Show Offer/subscription.premium");
	expectPopup.operator()<PromoPremiumOfferViewModel>("Show Premium Offer/OfferId = StarterPack; Show Promo Premium");
	expectPopup.operator()<PlayerStatusViewModel>("FreePlayIndicator/Enable");

	const auto stats = Run.Get<IInternalStatsProvider>();
	const int count = stats->AdWatchedCount();
	Use("Int Count; Rew Count");
	EXPECT_EQ(stats->AdWatchedCount(), count + 2);
	EXPECT_THAT(Run.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(GameRuns, EndWithoutATraceIfTestersResetThem)
{
	{
		// The block ends this run before the next one opens the same Folder. If the reset left the
		// saved game behind, the 12345 would show up in the next run's cash.
		GameRun run(Folder);
		ASSERT_TRUE(run.Login());
		run.Get<IInventoryService>()->AddCash(Cash(12345));
		run.Get<IDebugOptionsPanel>()->Use("Reset Game/Reset");
		run.Engine.Frames(10);
		EXPECT_TRUE(AppLife::Current().HasQuit());
	}
	GameRun next(Folder);
	EXPECT_TRUE(Preferences::Current().IsFirstRun());
	ASSERT_TRUE(next.Login());
	EXPECT_LT(next.Get<IInventoryService>()->GetCash().Amount.Value(), 12345);
}

// Before there is a hero, and while his first mission is being prepared.
TEST_F(GameRuns, BeginAtAnyLevelOfTheCampaign)
{
	// Both rounds use one Folder. Their levels differ, 3 and then 2, so the second round can't
	// pass merely on the level that the first one left.
	for (bool isHeroThere : {false, true})
	{
		GameRun run(Folder);
		ASSERT_TRUE(run.Login());
		Container& services = run.Engine.Services();
		while (isHeroThere && !services.Resolve<IPlayerProvider>().Player())
			run.Engine.Frames(1);
		const int level = isHeroThere ? 2 : 3;
		services.Resolve<ICampaignMissionCheatOptions>().SetCampaignLevel(level);
		run.Engine.Frames(600);
		const auto mission = services.Resolve<ICurrentMissionInfoProvider>().CurrentMissionInfo();
		ASSERT_TRUE(mission);
		EXPECT_EQ(mission->Name(), services.Resolve<ICampaignMissionDatabase>().GetMission(level).MissionPrefabs[0].View());
		EXPECT_EQ(services.Resolve<ICurrentMissionLoopProvider>().CurrentMissionLoop()->State(), MissionState::InProgress);
		services.Resolve<IPopupProvider>().Get<DailyRewardsPopupViewModel>(true)->Hide.Execute(); // if it greeted him
		run.Engine.Frames(60);
		EXPECT_TRUE(services.Resolve<IViewNavigationTrackingService>().IsCurrentViewBattleScreen());
	}
}

TEST_F(GameRuns, CompleteOnlyMissionsThatAreBeingPlayed)
{
	GameRun run(Folder);
	ASSERT_TRUE(run.Login());
	Container& services = run.Engine.Services();
	const auto state = [&] {
		const Ref<IMissionLoop> loop = services.Resolve<ICurrentMissionLoopProvider>().CurrentMissionLoop();
		// Without a mission there is no state to ask for. A failed one serves here, as the loop
		// below just needs something other than InProgress.
		return loop ? loop->State() : MissionState::CompleteWithFail;
	};
	for (int frame = 0; frame < 600 && state() != MissionState::InProgress; ++frame)
	{
		// Pressed in frames that begin without a mission in progress, which must not move the
		// campaign: the level is still 1 after the loop. One press during the mission then makes
		// it 2.
		run.Get<IDebugOptionsPanel>()->Use("Complete Current Level");
		run.Engine.Frames(1);
	}
	EXPECT_EQ(state(), MissionState::InProgress);
	EXPECT_EQ(run.Get<ICampaignLevelProvider>()->CurrentLevel(), 1);
	run.Get<IDebugOptionsPanel>()->Use("Complete Current Level");
	EXPECT_EQ(run.Get<ICampaignLevelProvider>()->CurrentLevel(), 2);
}

TEST_F(TestersPages, LeadToAnyLevelOfTheCampaign)
{
	const auto first = Get<ICurrentMissionInfoProvider>().CurrentMissionInfo();
	const auto countWebs = [] {
		int count = 0;
		for (const SceneObject& object : Scenes::Current().Active().Objects())
			count += object.IsActive() && object.Find<MathWeb>();
		return count;
	};
	// Hangs a web from the hero's hand, to see that it goes when the mission changes. The cast is
	// to a reference and throws std::bad_cast if the animator is of another type.
	dynamic_cast<UnitAnimator&>(Get<IPlayerProvider>().Player()->Animator()).WebShoot(std::make_shared<WebSpawnConfig>());
	EXPECT_EQ(countWebs(), 1);
	Use("SetLevel = 3; Set Level");
	EXPECT_EQ(Run.Get<ICampaignLevelProvider>()->CurrentLevel(), 3);
	// The level changes at once but the mission later, so the wait asks for a mission that isn't
	// the first one and is already in progress.
	EXPECT_TRUE(PassUntil([&] {
		const auto mission = Get<ICurrentMissionInfoProvider>().CurrentMissionInfo();
		const Ref<IMissionLoop> loop = Get<ICurrentMissionLoopProvider>().CurrentMissionLoop();
		return mission && mission != first && loop && loop->State() == MissionState::InProgress;
	}));
	EXPECT_TRUE(PassUntil([&] { return countWebs() == 0; })) << "it hung from his hand";
	EXPECT_THAT(Get<IEnemyGroupService>().Get(first->MissionEnvironmentId().EnemyGroup()), IsEmpty());
	// Two presses in one go count once: 3 becomes 4, not 5.
	Use("Complete Current Level; Complete Current Level");
	EXPECT_TRUE(PassUntil([&] { return Run.Get<ICampaignLevelProvider>()->CurrentLevel() == 4; })) << "once";
	Use("SetLevel = 2147483647");
	EXPECT_THAT(Get<IDebugOptionsPanel>().Print(), HasSubstr("SetLevel = 10000\n")) << "he would wait for ever";
	// Goes past the panel and its limits, so the method itself has to raise -1 to the first level.
	Get<ICampaignMissionCheatOptions>().SetCampaignLevel(-1);
	EXPECT_EQ(Run.Get<ICampaignLevelProvider>()->CurrentLevel(), 1);
	EXPECT_THAT(Run.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(TestersPages, PutAnyEnemiesBeforeThePlayer)
{
	// Count and health belong to the enemy being edited. Brute comes twice with 7 health, while
	// Ninja, chosen after Add Enemy, comes once with his own.
	Use("Enemy = Brute; Count = 2; OverrideUnitHealth = on; UnitHealth = 7; Add Enemy; Enemy = Ninja; Create Mission");
	ASSERT_TRUE(PassUntil([&] { return TestersEnemies().size() == 3; }));
	Run.Engine.Frames(2);
	std::string health;
	for (const Ref<IUnit>& enemy : TestersEnemies())
		health += std::string(enemy->Stats().Preset().Id.View()) + (enemy->Health().MaxHp() == 7 ? " 7, " : " his own, ");
	EXPECT_EQ(health, "Brute 7, Brute 7, Ninja his own, ");
	EXPECT_TRUE(Get<IDebugMissionInfoProvider>().CurrentMissionInfo());

	// Takes out the Ninja and leaves the two Brutes. The new mission replaces the running one, so
	// the number falls from 3 to 2 and doesn't rise to 5.
	Use("Remove Enemy; Create Mission");
	EXPECT_TRUE(PassUntil([&] { return TestersEnemies().size() == 2; })) << "the old fight makes way";
	Use("Destroy Mission");
	EXPECT_TRUE(PassUntil([&] { return !Get<IDebugMissionInfoProvider>().CurrentMissionInfo(); }));
	EXPECT_THAT(TestersEnemies(), IsEmpty());
	EXPECT_THAT(Run.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(TestersPages, LetAnyHeroPlay)
{
	for (const CharacterId& hero : Run.Get<ICharacterConfiguration>()->GetAllCharacters())
	{
		Use("Select Character = " + std::string(hero.View()) + "; Play Character");
		// There may be no player while the heroes change places, hence the null check. The wait
		// ends when the player's preset bears the id of the chosen hero.
		EXPECT_TRUE(PassUntil([&] {
			const IUnit* player = Get<IPlayerProvider>().Player();
			return player && player->Stats().Preset().Id.View() == hero.View();
		})) << hero.View();
	}
	EXPECT_THAT(Run.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(TestersPages, ProtectWhoeverIsPlayed)
{
	IPlayerProvider& players = Get<IPlayerProvider>();
	const auto isProtected = [&] { return players.Player()->State().Attributes().Has(UnitAttribute::Invulnerable); };
	Use("Can take damage = off");
	// Takes the protection away without using the option. It has to be back one frame later, so
	// giving it once when the option changes wouldn't be enough.
	players.Player()->State().Attributes().TryRemove(UnitAttribute::Invulnerable);
	Run.Engine.Frames(1);
	EXPECT_TRUE(isProtected());
	Use("Can take damage = on");
	EXPECT_FALSE(isProtected());
	Use("KillPlayer");
	// A killed hero may already be gone, so having no player passes too.
	EXPECT_TRUE(!players.Player() || players.Player()->State().Attributes().Has(UnitAttribute::Dead));
}

TEST_F(TestersPages, OpenAtAButtonAndAreReported)
{
	IDebugOptionsPanel& panel = Get<IDebugOptionsPanel>();
	// The first press opens the panel and the second closes it. The last report has to tell the
	// new state both times.
	for (bool isVisible : {true, false})
	{
		Get<IInputManager>().States().GetActionState("Cheats").SetState(ButtonState::Press);
		Get<IInputManager>().States().GetActionState("Cheats").SetState(ButtonState::Release);
		EXPECT_EQ(panel.IsVisible(), isVisible);
		EXPECT_THAT(AttributionStandIn::Current().Asked.back(), HasSubstr(isVisible ? "\"IsVisible\":true" : "\"IsVisible\":false"));
	}
}

TEST_F(TestersPages, AreUsedWithAFinger)
{
	IDebugOptionsPanel& panel = Get<IDebugOptionsPanel>();
	const auto snapshots = Run.Get<GameSnapshotsProvider>();
	const auto panelCanvas = Scenes::Current().Find<DebugPanelView>();
	Touches hand(Run.Engine);
	// Presses the button around the first active label with exactly this text. For a value the
	// text includes its current setting, so a touch also checks what the panel shows. FAIL leaves
	// this lambda and not the test, so later touches still run.
	const auto touch = [&](std::string_view text) {
		for (const Label* label : panelCanvas->Window->FindAllInChildren<Label>())
			if (label->Text == text && label->Object().IsActiveInHierarchy())
			{
				auto& button = *label->Object().FindInParents<Button>();
				EventSystem::Current().Press(button); // it may have to be scrolled to
				EventSystem::Current().Release(button);
				return hand.Frames(1);
			}
		FAIL() << text << " isn't there:\n" << panelCanvas->Object().Find<Canvas>()->Print();
	};

	ASSERT_TRUE(PassUntil([&] { return Get<IViewNavigationTrackingService>().IsCurrentViewBattleScreen(); }));
	hand.Frames(2);
	EXPECT_FALSE(panelCanvas->Triggers->Object().IsActive()) << "players fight there";
	Get<IPopupProvider>().Get<SettingsPopupViewModel>(true);
	// The triggers are switched off on the battle screen, so the settings are opened to bring them
	// up.
	Get<IUINavigator>().Show<SettingsPopupViewModel>(true);
	hand.Frames(60);
	// Three taps open the panel. The check stands before the tap, so it shows that two aren't
	// enough.
	for (int touches = 0; touches < 3; ++touches)
	{
		EXPECT_FALSE(panel.IsVisible()) << touches;
		EventSystem::Current().Tap(Touches::CentreOf(*panelCanvas->Triggers->Object().FindChild("Upper")));
	}
	EXPECT_TRUE(panel.IsVisible());
	hand.Frames(1);

	// The digits replace the old value and aren't added to it: 1 and 2 typed over the level 1 give
	// 12, not 112.
	touch("[Campaign Mission]");
	touch("SetLevel = 1");
	touch("1");
	touch("2");
	touch("Set");
	touch("SetLevel = 12");
	touch("[Debug Info]");
	touch("Is Auto Refresh Enabled = off");
	// One touch steps from Log to Exception, and the next line finds its label by the new value.
	touch("LogLevel = Log");
	touch("LogLevel = Exception");
	touch("[Y Snapshot]");
	const std::size_t count = snapshots->Keys().size();
	touch("[Save Snapshot]");
	EXPECT_EQ(snapshots->Keys().size(), count + 1);
	touch("See through");
	hand.Frames(10);
	EXPECT_EQ(panelCanvas->Window->Find<CanvasGroup>()->Opacity, 0.25f);
	touch("Close");
	EXPECT_FALSE(panel.IsVisible());
	EXPECT_THAT(Run.LoggedAs(LogType::Exception), IsEmpty());
	EXPECT_THAT(Run.LoggedAs(LogType::Error), IsEmpty());
}
