/*
 * Plays the game by touch to check what the hero gets from chests, graffiti, dwarfs and hero boxes
 * that stand beside his way. Finder puts the hero next to a box and reads what the screen shows,
 * and the fixture keeps it in an optional so that a test can end one game and start another on the
 * same folder. A test usually stands beside a box, taps the opening button, lets frames pass and
 * compares the cash owned with the cash shown. Where a reward matters, the cash is read before the
 * tap, so the checks don't depend on what he starts with.
 */
#include "app/testing/IDebugOptionsPanel.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/phone/AdsMediationStandIn.h"
#include "engine/phone/AttributionStandIn.h"
#include "engine/rendering/OutlineHighlight.h"
#include "game/city/BaseLootBoxObject.h"
#include "game/city/IDistrictAreas.h"
#include "game/city/IHeroBoxService.h"
#include "game/city/SpawnLootManager.h"
#include "game/city/Throwable.h"
#include "game/flow/IPlayerFactory.h"
#include "game/interactions/IInventoryDecorator.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/config/progress/IGoalConfig.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/config/skins/ICharacterSkinUnlockerConfig.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/player/ITutorialService.h"
#include "tests/play/ProgressRun.h"
#include "ui/battle/cash/CashIncomeViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/popups/SettingsPopupViewModel.h"

#include <optional>

// A player who finds something beside his way.

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct Finder : ProgressRun
{
	using ProgressRun::ProgressRun;

	IUnit& Hero() { return *Get<IPlayerProvider>()->Player(); }

	// Sets the hero down at the given distance along negative z without walking there; the frames
	// let the game notice where he is. A missing box ends only this helper, and the calling test
	// goes on.
	void StandBeside(std::string_view box, float distance = 2)
	{
		const SceneObject* found = Scenes::Current().FindObject(box);
		ASSERT_TRUE(found) << box;
		Hero().Body().Transform().SetPosition(found->Position() + Vector3{0, 0, -distance});
		Frames(20);
	}

	// Looks only at whether the object is active with all its parents, not at opacity or the
	// camera. An object that doesn't exist counts as unseen, so this also serves for boxes that
	// have been removed.
	static bool IsSeen(std::string_view name)
	{
		const SceneObject* object = Scenes::Current().FindObject(name);
		return object && object->IsActiveInHierarchy();
	}

	// The sum can be active and yet fully transparent, so both are asked. CashRoot and its child
	// must exist in the scene.
	static bool IsIncomeSeen()
	{
		const SceneObject& income = *Scenes::Current().FindObject("CashRoot")->FindChild("Cash");
		return income.IsActiveInHierarchy() && CanvasGroup::OpacityOf(income) > 0;
	}

	// What the interface displays, which may lag behind Cash() while a reward is being counted;
	// tests compare the two after a wait.
	int ShownCash() { return Get<IInventoryDecorator>()->Cash().Value(); }
};

struct LootBoxesTest : GameRuns
{
	LootBoxesTest() { Game.emplace(Folder); }

	// Ending the game and making it anew on the same folder is how a test sees what was saved.
	std::optional<Finder> Game;
};

} // namespace

TEST_F(LootBoxesTest, AChestAndAGraffitiPayForAnAdAndStayOpen)
{
	const int before = Game->Cash();
	EXPECT_FALSE(Game->IsSeen("OpenLootBoxButton"));
	// Five away is too far and the default of two is near enough, so the reach of the button lies
	// between them.
	Game->StandBeside("ParkChest", 5);
	EXPECT_FALSE(Game->IsSeen("OpenLootBoxButton"));
	Game->StandBeside("ParkChest");
	EXPECT_TRUE(Game->IsSeen("OpenLootBoxButton"));
	Game->Tap("OpenLootBoxButton");
	EXPECT_EQ(Game->Cash(), before + 75);
	EXPECT_TRUE(Game->IsIncomeSeen());
	EXPECT_FALSE(Game->IsSeen("OpenLootBoxButton"));
	const std::vector<std::string>& told = AttributionStandIn::Current().Asked;
	// Exactly one line, so an opening that is reported twice fails as well.
	EXPECT_EQ(std::ranges::count_if(told, [](const auto& line) { return line.find("LocationLootboxOpened") != line.npos; }), 1);
	// The chest goes before its sum does: it must be gone after 180 frames, the sum after 300
	// more.
	Game->Frames(60 * 3);
	EXPECT_FALSE(Game->IsSeen("ParkChest"));
	Game->Frames(60 * 5);
	EXPECT_FALSE(Game->IsIncomeSeen());
	EXPECT_EQ(Game->ShownCash(), Game->Cash());

	EXPECT_FALSE(Game->IsSeen("TempleChest")) << "its district is locked";
	Game->StandBeside("TheatreGraffiti");
	Game->Tap("OpenLootBoxButton");
	Game->Frames(60);
	// The graffiti adds 50 to the 75 of the chest, 125 in all. Unlike the chest it stays in the
	// scene and shows its picture.
	EXPECT_EQ(Game->Cash(), before + 75 + 50);
	EXPECT_TRUE(Scenes::Current().FindObject("TheatreGraffiti")->FindChild("Picture")->IsActive());
	EXPECT_THAT(Game->Complaints(), IsEmpty());

	Game.reset();
	Game.emplace(Folder); // the next day
	EXPECT_FALSE(Game->IsSeen("ParkChest"));
	// An untouched chest must still be there, which shows that only the opened one is remembered
	// as gone.
	EXPECT_TRUE(Game->IsSeen("SquareChest"));
	EXPECT_TRUE(Scenes::Current().FindObject("TheatreGraffiti")->FindChild("Picture")->IsActive());
	// The graffiti can still be reached the next day, so the missing button means that it won't
	// pay twice.
	Game->StandBeside("TheatreGraffiti");
	EXPECT_FALSE(Game->IsSeen("OpenLootBoxButton"));
	EXPECT_THAT(Game->Complaints(), IsEmpty());
}

TEST_F(LootBoxesTest, WhateverPaysHimShowsTheSumOverHisHead)
{
	const int before = Game->Cash();
	// Pays through the income window's model with no box involved, so the sum over his head must
	// come from the payment itself.
	const auto income = Game->Get<IWindowModelsFactory>()->Build<CashIncomeViewModel>(true);
	income->CashRewardAmount = 40;
	income->CollectReward.Execute();
	Game->Frames(90);
	EXPECT_EQ(Game->Cash(), before + 40);
	EXPECT_TRUE(Game->IsSeen("IncomeRoot"));
	EXPECT_TRUE(Scenes::Current().FindObject("IncomeRoot")->FindChild("Cash")->IsActiveInHierarchy());
	Game->Frames(60 * 8);
	EXPECT_EQ(Game->ShownCash(), Game->Cash());
	EXPECT_THAT(Game->Complaints(), IsEmpty());
}

TEST_F(LootBoxesTest, TheCashOfABoxWaitsBehindAWindow)
{
	const SceneObject& cash = *Scenes::Current().FindObject("CashRoot")->FindChild("Cash");
	// Gives the text only while it can really be seen, and an empty one when it is inactive or
	// transparent.
	const auto sum = [&] {
		const bool isSeen = cash.IsActiveInHierarchy() && CanvasGroup::OpacityOf(cash) > 0;
		return isSeen ? cash.FindChild("Amount")->Find<Label>()->Text : "";
	};
	for (const auto& [box, reward] : {std::pair{"ParkChest", "+75"}, std::pair{"TheatreGraffiti", "+50"}})
	{
		Game->StandBeside(box);
		Game->Tap("OpenLootBoxButton");
		Game->Frames(90);
		EXPECT_EQ(sum(), reward);
		// The window hides the sum, and going back must bring the same one again, so its time may
		// not run out unseen. Only after 300 more frames on the battle screen is it gone.
		Game->Tap("SkillsBtn");
		EXPECT_EQ(sum(), "");
		Game->Tap("BackButton");
		EXPECT_EQ(sum(), reward);
		Game->Frames(60 * 5);
		EXPECT_EQ(sum(), "");
	}
	EXPECT_THAT(Game->Complaints(), IsEmpty());
}

TEST_F(LootBoxesTest, AreEnoughForEverySuitThatAsksForThem)
{
	Game->Get<IDebugOptionsPanel>()->Use("SetLevel = 11; Set Level"); // Chinatown is open
	Game->Frames(60 * 10);
	const auto areas = Game->Get<IDistrictVolumesStorage>();
	for (const auto& unlocker : Game->Get<ICharacterSkinConfiguration>()->GetAllSkinUnlockers())
	{
		// A null at either cast ends in a null goal, so suits that are unlocked in other ways are
		// passed over.
		const auto* byGoal = dynamic_cast<const CharacterSkinGoalUnlockerConfig*>(unlocker.Get());
		const auto* goal = byGoal ? dynamic_cast<const OpenLootBoxGoalConfig*>(byGoal->Goal.Get()) : nullptr;
		if (!goal)
			continue;
		int count = 0;
		for (const SceneObject& object : Scenes::Current().Active().Objects())
			for (const BaseLootBoxObject* box : object.FindAllInChildren<BaseLootBoxObject>())
				if (const IDistrictVolume* area = areas->FindByPosition(box->Object().Position()))
					count += box->LootBoxType() == goal->LootBoxType && area->DistrictId() == goal->DistrictId;
		// A goal with a target of 3 needs at least three fitting boxes in its district, or the
		// suit could never be unlocked.
		EXPECT_GE(count, goal->Target) << byGoal->CharacterSkinId.View();
	}
}

TEST_F(LootBoxesTest, AHeroWaitsInChinatownUntilTheDistrictOpens)
{
	const CharacterId hero = CharacterId::Zovozizad;
	const auto standBesideIt = [&] {
		const Ref<IHeroBox> box = Game->Get<IHeroBoxService>()->FindHeroBox(hero);
		ASSERT_TRUE(box);
		// The service gives an interface, and the cast leads to its scene object; it would throw
		// if the box weren't a component.
		Game->Hero().Body().Transform().SetPosition(dynamic_cast<Component&>(*box).Object().Position() + Vector3{0, 0, 2});
		Game->Frames(20);
	};
	const auto isMarked = [&] {
		const Ref<IHeroBox> box = Game->Get<IHeroBoxService>()->FindHeroBox(hero);
		return dynamic_cast<Component&>(*box).Object().Find<OutlineHighlight>()->IsHighlighted;
	};
	Game->Tap("SkillsBtn");
	Game->TapPicture("Icon_Zovozizad");
	Game->Tap("FindInWorldButton");
	// The mark has to last through this long wait, as the player needs time to get there.
	Game->Frames(60 * 40);
	EXPECT_TRUE(isMarked()) << "it is far away";
	standBesideIt();
	// He stands near enough, so only the closed district can keep the button away; the same place
	// offers it once the level is set.
	EXPECT_FALSE(Game->IsSeen("OpenLootBoxButton"));
	Game->Get<IDebugOptionsPanel>()->Use("SetLevel = 11; Set Level");
	Game->Frames(60 * 10);
	standBesideIt();
	Game->Tap("OpenLootBoxButton");
	Game->Frames(60);
	EXPECT_TRUE(Game->Get<ICharacterProvider>()->Get(hero)->IsObtained());
	// Once the hero is obtained, the service no longer knows a box for him.
	EXPECT_FALSE(Game->Get<IHeroBoxService>()->FindHeroBox(hero));
	EXPECT_THAT(Game->Complaints(), IsEmpty());
}

// Whatever comes between the touch and the end of the cash, the player gets it once, and nothing stays on the screen.
TEST_F(LootBoxesTest, EndInEveryMoment)
{
	struct Case
	{
		const char* What;
		std::function<void()> Comes;
		int Paid = 75;
	};
	// The actions capture the fixture and not the game in it, so they reach the new game that is
	// made for each case.
	const std::vector<Case> cases = {
		{"an ad left early", [] {}, 0},
		{"another hero", [this] {
			IUnitBody& body = Game->Hero().Body();
			auto squad = Game->Get<IHeroesSquadService>();
			// He is made again where he stood, so the chest is still within reach.
			Game->Get<IPlayerFactory>()->RegeneratePlayer(
				squad->SelectedMember(), body.Position(), body.Transform().Rotation());
		}},
		{"a run", [this] { Game->StandBeside("ParkChest", 15); }},
		{"a menu", [this] {
			Game->Get<IUINavigator>()->Show<SettingsPopupViewModel>(true);
			Game->Frames(60);
			EXPECT_EQ(Game->ShownCash(), Game->Cash());
			Game->Get<IUINavigator>()->Back();
		}},
		{"another scene", [this] { VisitScene(Game->Engine, "Street"); }},
		{"the mission's end", [this] { Game->Get<IDebugOptionsPanel>()->Use("Complete Current Level"); }},
	};
	// Two moments for each of six cases make twelve games.
	for (int frames : {1, 100}) // before the ad is over, and while the cash is counted
		for (const Case& is : cases)
		{
			SCOPED_TRACE(std::string(is.What) + " after " + std::to_string(frames));
			// The old game must end before its folder is removed, so that it can't write there
			// afterwards. The empty folder then gives each case an unopened chest.
			Game.reset();
			std::filesystem::remove_all(Folder);
			Game.emplace(Folder);
			Game->Get<ITutorialService>()->AddEvent(TutorialEventId::VisitedHeroesScreenBeforeTutorial); // or he would hear of it
			// Set for every case, also to false, so that nothing carries over from the one before.
			AdsMediationStandIn::Current().RewardedAds().IsLeftEarly = is.Paid == 0;
			Game->StandBeside("ParkChest");
			const int before = Game->Cash();
			// A bare touch, because Game->Tap lets frames pass by itself and the ad could be over
			// before the interruption comes.
			EventSystem::Current().Tap(Finder::CentreOf(*Scenes::Current().FindObject("OpenLootBoxButton")));
			Game->Frames(frames);
			is.Comes();
			Game->Frames(60 * 10);
			if (Game->OnTop() == "PromoPremiumOfferViewMediator")
				Game->Tap("CloseButton"); // the game stands still for it
			Game->Frames(60 * 10);
			// At least this much, since what comes in between, such as the end of a mission, may
			// pay something too.
			EXPECT_GE(Game->Cash(), before + is.Paid);
			EXPECT_EQ(Game->ShownCash(), Game->Cash());
			EXPECT_EQ(Game->IsSeen("OpenLootBoxButton"), is.Paid == 0) << "he may try again";
			EXPECT_FALSE(Game->IsIncomeSeen()) << Game->OnTop();
			EXPECT_THAT(Game->Complaints(), IsEmpty());
		}
}

TEST_F(LootBoxesTest, AStoneDwarfPaysMoreThanAChestForAnAdOfItsOwn)
{
	Game->Get<IDebugOptionsPanel>()->Use("SetLevel = 11; Set Level"); // Chinatown is open
	Game->Frames(60 * 10);
	const int before = Game->Cash();
	Game->StandBeside("PagodaDwarf");
	Game->Tap("OpenLootBoxButton");
	// A chest pays 75, a dwarf 100.
	EXPECT_EQ(Game->Cash(), before + 100);
	const std::vector<std::string>& told = AttributionStandIn::Current().Asked;
	for (const char* event : {"DwarfOpen", "LocationLootboxOpened"})
		EXPECT_TRUE(std::ranges::any_of(told, [&](const auto& line) { return line.find(event) != line.npos; })) << event;
	Game->Frames(60 * 4);
	EXPECT_FALSE(Game->IsSeen("PagodaDwarf"));
	Game.reset();
	Game.emplace(Folder);
	// The district is opened again in the second game, so the dwarf can't be missing merely
	// because it is locked; the untouched TeaHouseDwarf proves that it is open.
	Game->Get<IDebugOptionsPanel>()->Use("SetLevel = 11; Set Level");
	Game->Frames(60 * 10);
	EXPECT_FALSE(Game->IsSeen("PagodaDwarf")) << "it stays open";
	EXPECT_TRUE(Game->IsSeen("TeaHouseDwarf"));
}
