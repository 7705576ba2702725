/*
 * Runs mission phases in which somebody talks or a unit has to be defended, and checks what they
 * say, signal, block and leave behind. A test fills a config, passes it to Begin, calls Enter on
 * the resulting Phase and lets time run with Pass, while IsOver tells whether the phase has
 * finished. Spoken words gather in a static list, which the fixture empties before each test.
 * DefendUnitTest does the setting up in its constructor, so its tests start when the waves are
 * called. Each test ends by expecting no complaints.
 */
#include "engine/assets/Assets.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/interactions/IInteractionAction.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/phases/DefendUnitPhase.h"
#include "game/missions/phases/TalkPhases.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/WaveSignals.h"
#include "game/skills/SkillModel.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSignals.h"
#include "tests/game/missions/PhaseWorld.h"
#include "ui/battle/missions/DefendObjectMissionPopupViewModel.h"
#include "ui/navigation/IWindowProvider.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Somebody says a word, which takes a second.
struct SayAction final : IInteractionAction
{
	std::string Word;

	// The word is noted before the delay, so half a second into a talk it is already in the list
	// although the talk isn't over.
	Flow<> Invoke(CancellationToken cancellation) override
	{
		Said.push_back(Word);
		co_await Delay(1, cancellation);
	}

	// Static, because the action disappears into a phase's configuration and the tests can't get
	// at the instance. It outlives a single test, so the fixture's constructor has to clear it.
	static inline std::vector<std::string> Said;

	DESCRIBED(SayAction)
};

UnitInteractionConfiguration Saying(const char* word)
{
	auto say = Make<SayAction>();
	say->Word = word;
	UnitInteractionConfiguration talk;
	talk.StartActions.Add(std::move(say));
	return talk;
}

struct TalkPhasesTest : PhaseWorld
{
	TalkPhasesTest() { SayAction::Said.clear(); }

	static std::shared_ptr<const UnitPreset> Preset(const char* name) { return Assets::Current().Get<UnitPreset>(name); }
	Vector3 Middle() { return Get<ISpawnPointsProvider>().Get(SpawnPointId("StreetMiddle")).Position(); }
};

} // namespace

DESCRIBE_DERIVED(SayAction, IInteractionAction, Word)

TEST_F(TalkPhasesTest, SomethingWaitsUntilThePlayerIsThere)
{
	// Twelve metres from the phone must be out of reach, and the three metres used further down
	// must be within it.
	IUnit& hero = SpawnHero("Korvex", Middle() + Vector3{0, 0, 12});
	std::vector<std::string> marks;
	SignalBus& signals = Game.Engine.Services().Signals();
	const Subscription shown = signals.Subscribe<ShowMissionIndicatorSignal>(
		[&](const ShowMissionIndicatorSignal& signal) { marks.push_back("+" + std::string(signal.Point.View())); });
	const Subscription hidden = signals.Subscribe<HideMissionIndicatorSignal>(
		[&](const HideMissionIndicatorSignal& signal) { marks.push_back("-" + signal.IndicatorId); });
	auto phase = std::make_shared<InteractUnitPhaseConfig>();
	phase->InteractableObjectConfig = {GameObjectAssetId("RingingPhone"), SpawnPointId("StreetMiddle")};
	phase->MissionStartPoint = SpawnPointId("Quay");
	phase->ShowMissionIndicator = true;
	Begin(phase);
	Phase->Enter();
	// The order counts: the mark at the mission's start point goes before the one at the phone
	// appears.
	EXPECT_THAT(marks, ElementsAre("-Quay", "+StreetMiddle"));
	Pass(1);
	EXPECT_FALSE(IsOver) << "he is too far away";

	// Enter left two entries and Clear may add one, which makes three. A fourth would be the Quay
	// mark shown again.
	Phase->Clear();
	EXPECT_EQ(marks.size(), 3) << "the mission's mark doesn't come back when the mission goes";
	// He is moved before the phase is entered, so the second run finds him in reach at once: the
	// input is blocked right after Enter, with no time passed.
	hero.Body().Transform().SetPosition(Middle() + Vector3{0, 0, 3});
	Pass(0.1f);
	Begin(phase);
	Phase->Enter();
	EXPECT_TRUE(hero.State().DisableSkillInput()) << "the talk has begun";
	// Clearing in the middle of the talk has to give the player his input back too.
	Phase->Clear();
	Pass(0.2f);
	EXPECT_FALSE(hero.State().DisableSkillInput());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(TalkPhasesTest, AnEnemyTalksAsSoonAsHeIsThere)
{
	SpawnHero("Korvex");
	auto phase = std::make_shared<DialogWithEnemyPhaseConfig>();
	phase->Unit = Preset("Brute");
	phase->Interaction = Saying("Boo");
	Begin(phase);
	Phase->Enter();
	// A Thug isn't the preset the phase waits for, so a whole second passes without a word.
	SpawnEnemy("Thug", {0, 0, 5});
	Pass(1);
	EXPECT_THAT(SayAction::Said, IsEmpty());
	SpawnEnemy("Brute", {0, 0, 6});
	// Half a second after the Brute's arrival the word is said but its second isn't up. The next
	// Pass brings the total to 1.5 s, which is enough to finish.
	Pass(0.5f);
	EXPECT_THAT(SayAction::Said, ElementsAre("Boo"));
	EXPECT_FALSE(IsOver);
	Pass(1);
	EXPECT_TRUE(IsOver);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(TalkPhasesTest, NobodyHangsInTheAirWhileHeTalks)
{
	const IUnit& hero = SpawnHero("Korvex", {0, 6, 0});
	auto phase = std::make_shared<InteractionPhaseConfig>();
	phase->InteractableObjectConfig = {GameObjectAssetId("PerlaCalls"), SpawnPointId("StreetMiddle")};
	Begin(phase);
	Phase->Enter();
	Pass(0.1f);
	EXPECT_FALSE(hero.IsActive()) << "the talk has begun";
	// He started six metres up. In a tenth of a second a fall at ordinary gravity covers only
	// about 0.05 m, so being this low means that the phase put him down.
	EXPECT_LT(hero.Body().Position().y, 0.2f);
	Phase->Clear();
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(TalkPhasesTest, WhoeverCameToTalkStaysForAFarewell)
{
	Ref<IUnit> visitor;
	SpawnHero("Korvex");
	// Subscribed after the hero's birth, so the reference catches the visitor and not the hero. It
	// turns empty when the visitor is destroyed, which the end of the test relies on.
	const Subscription birth = Get<IUnitFactory>().OnSpawnUnit().Subscribe([&](IUnit& unit) { visitor = unit; });
	auto phase = std::make_shared<AcceptDialogPhaseConfig>();
	phase->DialogueUnit = Preset("Passerby");
	phase->UnitPosition = SpawnPointId("StreetMiddle");
	phase->Interaction = Saying("Hello");
	phase->ExitPhaseInteraction = Make<UnitInteractionConfiguration>(Saying("Bye"));
	Begin(phase);
	Phase->Enter();
	// "Hello" ends after one second and the phase is over with it. At 1.2 s "Bye" is still being
	// spoken, so the visitor must still be there, and Clear then takes him away in the middle of
	// it.
	Pass(1.2f);
	EXPECT_TRUE(IsOver);
	EXPECT_THAT(SayAction::Said, ElementsAre("Hello", "Bye"));
	EXPECT_TRUE(visitor);
	Phase->Clear();
	EXPECT_FALSE(visitor);
	Pass(1);
	EXPECT_THAT(Complaints(), IsEmpty());
}

namespace {

struct DefendUnitTest : TalkPhasesTest
{
	// The members below are initialised before this body runs, so the subscriptions already listen
	// when Enter creates the unit and the waves are called.
	DefendUnitTest()
	{
		Config->UnitToDefend = Preset("Locksmith");
		Config->DefendUnitHealth = 50;
		Config->DefendDuration = 3;
		Config->BattleStartDelay = 0.5f;
		Config->UnitSprite = SpriteAssetId("Icon_Locksmith");
		Config->DefentUnitInitialPosition = SpawnPointId("StreetMiddle");
		Config->ZidoDecodingSkill = Assets::Current().Get<ActiveSkillModel>("Decoding");
		Config->ObjectActionPosition = Scenes::Current().Create("Work");
		Config->ObjectActionLookTarget = Scenes::Current().Create("Safe");
		Config->ObjectActionPosition->SetPosition(Middle() + Vector3{0, 0, 2});
		Config->ObjectActionLookTarget->SetPosition(Middle() + Vector3{0, 0, 4});
		Config->InteractionCompleteMission = Saying("Done");
		Begin(Config);
		Phase->Enter();
		Until([&] { return HasStarted; });
	}

	// Gives up without a word after 200 steps of 0.05 s, that is ten seconds. Tests therefore
	// check the awaited flag or its consequences themselves.
	void Until(auto condition)
	{
		for (int step = 0; step < 200 && !condition(); ++step)
			Pass(0.05f);
	}

	// Takes the health away directly, without a hit, so the number given is just what is lost.
	void Hurt(int damage) { Unit->State().SpendHealth(damage); }

	// The order of these members matters: the hero is born before _birth subscribes, so Unit
	// becomes the defended one. Unit must also exist before the handler that writes to it.
	IUnit& Hero = SpawnHero("Korvex");
	Ref<IUnit> Unit;
	std::shared_ptr<DefendUnitPhaseConfig> Config = std::make_shared<DefendUnitPhaseConfig>();
	bool HasStarted = false;
	bool HasStopped = false;
	std::shared_ptr<DefendObjectMissionPopupViewModel> Popup = Get<IWindowProvider>().GetPopup<DefendObjectMissionPopupViewModel>(true);

private:
	Subscription _birth = Get<IUnitFactory>().OnSpawnUnit().Subscribe([this](IUnit& unit) { Unit = unit; });
	Subscription _start = Game.Engine.Services().Signals().Subscribe<StartInfinityWavesSignal>([this] { HasStarted = true; });
	Subscription _stop = Game.Engine.Services().Signals().Subscribe<StopInfinityWavesSignal>([this] { HasStopped = true; });
};

} // namespace

TEST_F(DefendUnitTest, HeWorksUntilHisTimeIsUpAndSaysSo)
{
	ASSERT_TRUE(HasStarted);
	EXPECT_EQ(Popup->MaxHealth.Value(), 50);
	Hurt(10);
	Pass(0.1f);
	EXPECT_EQ(Popup->Health.Value(), 40);
	// The enemies have to know him as a target, otherwise nobody would attack what the player
	// defends.
	EXPECT_EQ(Get<IBotTargetsStorage>().Targets().back(), Unit);

	// Nothing goes on while the player is dead.
	Game.Engine.Services().Signals().Tell(UnitDeathSignal{Hero});
	// Five seconds are more than the three of DefendDuration, so the phase would have ended here
	// if its clock ran on.
	Pass(5);
	EXPECT_FALSE(HasStopped);
	Game.Engine.Services().Signals().Tell(CampaignMissionContinueSignal{});
	Until([&] { return HasStopped; });
	// His time is up but he still has to say "Done". Nothing may kill him during that second, or a
	// won mission could still be lost.
	EXPECT_TRUE(Unit->State().Attributes().Has(UnitAttribute::Invulnerable));
	EXPECT_THAT(SayAction::Said, ElementsAre("Done"));
	EXPECT_FALSE(IsOver);
	Pass(1.2f);
	EXPECT_TRUE(IsOver);
	EXPECT_EQ(Phase->State(), MissionState::CompleteWithSuccess);
	Phase->Clear();
	EXPECT_FALSE(Unit);
	EXPECT_FALSE(Popup->DefendMissionActivated.Value());
	// The places he worked at belong to the config and not to the phase, so they outlast Clear.
	EXPECT_TRUE(Config->ObjectActionLookTarget->IsActive());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(DefendUnitTest, IsLostWithHim)
{
	ASSERT_TRUE(HasStarted);
	Game.Engine.Services().Signals().Tell(UnitDeathSignal{Hero}); // also while the player is dead
	// Exactly his whole health, so this one loss ends the mission.
	Hurt(50);
	Pass(0.1f);
	EXPECT_TRUE(HasStopped);
	EXPECT_TRUE(IsOver);
	EXPECT_EQ(Phase->State(), MissionState::CompleteWithFail);
	Phase->Clear();
	// As long as the whole defence would have taken, so that a timer left running would show up in
	// the complaints.
	Pass(3);
	EXPECT_THAT(Complaints(), IsEmpty());
}
