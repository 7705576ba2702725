/*
 * Reads missions from JSON and checks into which phase configs they unfold, and in what order.
 * AddPhases of a mission or stage appends to a list, StoryOf turns that list into one line of
 * names with groups in brackets, and the tables pair a piece of JSON with the line expected of it.
 * The phases themselves are not played, so these tests guard the plan of a mission and not its
 * course.
 */
#include "game/missions/kinds/StagedMissionConfig.h"

#include "base/records/ContentReader.h"
#include "game/missions/debug/DebugFightMissionConfig.h"
#include "game/missions/phases/PhaseGroup.h"
#include "game/missions/phases/ShowMissionNarrativePhase.h"
#include "game/missions/places/MissionEnvironment.h"
#include "tests/game/missions/AnyMission.h"

using namespace rooftop;

namespace {

// Stands in a list of phases as a plain word. Nothing here plays it, so there is no phase to
// create.
struct SaidPhaseConfig : IPhaseConfig
{
	std::string Word;

	std::shared_ptr<IPhase> CreatePhase(Container&) const override { return nullptr; }

	DESCRIBED(SaidPhaseConfig)
};

// Adds one phase with the stage's own word, so the story tells where each stage ended up.
struct SayStage : IStage
{
	std::string Word;

	void AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const override
	{
		AddPhase<SaidPhaseConfig>(phases).Word = Word;
	}

	DESCRIBED(SayStage)
};

// Goes through the list in order and into groups by recursion. Each entry ends with a space, so
// the expected lines do too: a group X with the words A and B gives "X( A B ) ", and an empty one
// gives "X( ) ". The spaces are part of the comparison.
std::string StoryOf(const PhaseConfigs& phases)
{
	std::string story;
	for (const Owned<IPhaseConfig>& phase : phases)
		if (const auto* said = dynamic_cast<const SaidPhaseConfig*>(phase.Get()))
			story += said->Word + " ";
		else if (const auto* group = dynamic_cast<const PhaseGroupConfig*>(phase.Get()))
			story += std::string(KindName(*group)) + "( " + StoryOf(group->Phases) + ") ";
		else
			story += std::string(KindName(*phase)) + " ";
	return story;
}

} // namespace

DESCRIBE_DERIVED(SaidPhaseConfig, IPhaseConfig, Word)
DESCRIBE_DERIVED(SayStage, IStage, Word)

TEST(StagedMissionTest, IsPutTogetherOutOfStages)
{
	StagedMissionConfig config;
	ContentReader reader;
	reader.Read("Mission.json", R"({ "ShowMissionNarrativeOnStart": true, "MissionType": "Delivery", "Stages": [
		{ "$type": "SayStage", "Word": "A" },
		{ "$type": "SequenceStages", "Stages": [{ "$type": "SayStage", "Word": "B" }, { "$type": "SayStage", "Word": "C" }] },
		{ "$type": "ParallelStages", "Stages": [
			{ "$type": "SayStage", "Word": "D" },
			{ "$type": "SequenceStages", "Stages": [{ "$type": "SayStage", "Word": "E" }, { "$type": "SayStage", "Word": "F" }] }] }
	] })", config);
	// Errors met while reading come out here, so a misspelt kind or field shows up as such and not
	// as a puzzling difference between stories.
	reader.ThrowErrors();
	EXPECT_EQ(config.Type(), MissionType::Delivery);

	const auto mission = std::make_shared<AnyMission>();
	PhaseConfigs phases;
	config.AddPhases(mission, phases);
	// A sequence of stages dissolves into the list around it, so B and C stand beside A. Parallel
	// stages stay a group in which each branch gets a sequence of its own, even D, which is a
	// single phase.
	EXPECT_EQ(StoryOf(phases), "ShowMissionNarrativePhaseConfig A B C "
		"ParallelPhasesPhaseConfig( SequenceOfPhasesPhaseConfig( D ) SequenceOfPhasesPhaseConfig( E F ) ) ");
	// The cast holds only because the story begins with this kind. The narrative has to carry the
	// very mission that was passed to AddPhases.
	EXPECT_EQ(static_cast<const ShowMissionNarrativePhaseConfig&>(*phases[0]).MissionInfo, mission);
}

TEST(StagedMissionTest, AMissionMayBeginWithALesson)
{
	// Rows of the same kind differ in a few fields, and their stories show what those fields
	// bring. PlayCinematicAnimation, for one, moves narrative and waves into one branch of a
	// parallel group and the animation into the other, with attributes set before the group, at
	// the end of the animation's branch and after the group. A lesson comes between two switches
	// of the screen, and traffic lights are reset before they are set.
	const std::pair<const char*, const char*> missions[] = {
		{R"({ "$type": "CinematicFightMissionConfig", "DisableTutorial": true })",
			"RestoreSquadHealthPhaseConfig AddCarMovementBlockAreaPhaseConfig SetActiveScreenPhaseConfig "
			"ShowMissionNarrativePhaseConfig WavesPhaseConfig SetActiveScreenPhaseConfig "},
		{R"({ "$type": "CinematicFightMissionConfig", "DisableTutorial": true, "PlayCinematicAnimation": true })",
			"RestoreSquadHealthPhaseConfig SetPlayerAttributesPhaseConfig AddCarMovementBlockAreaPhaseConfig "
			"SetActiveScreenPhaseConfig ParallelPhasesPhaseConfig( SequenceOfPhasesPhaseConfig( ShowMissionNarrativePhaseConfig "
			"WavesPhaseConfig ) SequenceOfPhasesPhaseConfig( PlayerPlayCinematicAnimationPhaseConfig SetPlayerAttributesPhaseConfig "
			"SetActiveScreenPhaseConfig ) ) SetPlayerAttributesPhaseConfig "},
		{R"({ "$type": "CinematicFightMissionConfig", "WebIntroTutorialConfig": {}, "ResetTrafficLightsBefore": true,
			"SetTrafficLightsToRed": true })",
			"RestoreSquadHealthPhaseConfig AddCarMovementBlockAreaPhaseConfig SetActiveScreenPhaseConfig WebIntroTutorialPhaseConfig "
			"SetActiveScreenPhaseConfig ResetTrafficLightsPhaseConfig SetStateTrafficLightsPhaseConfig "
			"ShowMissionNarrativePhaseConfig WavesPhaseConfig "},
		{R"({ "$type": "CinematicReachPointMissionConfig", "WebIntroTutorialConfig": {}, "ReachPointConfig": {} })",
			"RestoreSquadHealthPhaseConfig SetActiveScreenPhaseConfig WebIntroTutorialPhaseConfig SetActiveScreenPhaseConfig "
			"ShowMissionNarrativePhaseConfig ReachPointPhaseConfig "},
		{R"({ "$type": "TimelineWebIntroTutorialMissionConfig", "CutscenePhase": {}, "WebIntroTutorialConfig": {} })",
			"RestoreSquadHealthPhaseConfig SetPlayerAttributesPhaseConfig SetActiveScreenPhaseConfig ParallelPhasesPhaseConfig( "
			"SequenceOfPhasesPhaseConfig( SetPlayerRootMotionPhaseConfig TimelineCutscenePhaseConfig SetPlayerRootMotionPhaseConfig "
			"WebIntroTutorialPhaseConfig SetActiveScreenPhaseConfig SetPlayerAttributesPhaseConfig ) ) "},
		{R"({ "$type": "ChaseCarMissionConfig", "StopCarCinematicConfig": {}, "EntryCutscenePhase": {}, "DestroyCar": true })",
			"SetActiveScreenPhaseConfig SpawnMissionCarPhaseConfig SetPlayerAttributesPhaseConfig "
			"ParallelPhasesPhaseConfig( TimelineCutscenePhaseConfig ) SetPlayerAttributesPhaseConfig "
			"FinishMissionCarCinematicStatePhaseConfig SetActiveScreenPhaseConfig CompleteAnyPhaseConfig( "
			"NonLoosePhasesQueuePhaseConfig( ZipToChaseCarPhaseConfig StopCarCinematicPhaseConfig ) DestroyCarPhaseConfig ) "
			"ResetRoadsPhaseConfig "},
		{R"({ "$type": "ArenaFightMissionConfig" })", "ArenaWavePhaseConfig "},
		{R"({ "$type": "ArenaFightMissionConfig", "AddTemporaryCharacter": true,
			"TemporaryCharacterContent": { "CharacterId": "Korvex", "Level": 1 } })",
			"AddTemporaryCharacterPhaseConfig ArenaWavePhaseConfig "},
	};
	for (const auto& [mission, story] : missions)
	{
		// The mission is read as part of its environment, so "$type" has to pick the right kind
		// for a field that can hold any of them.
		MissionEnvironment place;
		ContentReader reader;
		reader.Read("Mission.json", R"({ "MissionConfig": )" + std::string(mission) + " }", place);
		reader.ThrowErrors();
		PhaseConfigs phases;
		place.MissionConfig->AddPhases(std::make_shared<AnyMission>(), phases);
		EXPECT_EQ(StoryOf(phases), story) << mission;
	}
}

TEST(StagedMissionTest, EachStageIsAFewPhases)
{
	// Where a stage is listed twice, the second row shows what its fields change. A radius of 0.5
	// is enough to put a block area before the waves. Two path points give a delivery one phase
	// for the start and two inside the timed group; with the start disabled and no points the
	// group stays, but empty. Equipment gives one phase for each item and none for an empty list.
	// The fade on entering a cutscene adds two switches of the screen, one on either side of
	// restoring health.
	const std::pair<const char*, const char*> stages[] = {
		{R"({ "$type": "FightStage" })", "WavesPhaseConfig "},
		{R"({ "$type": "FightStage", "CarMovementBlockAreaRadius": 0.5 })", "AddCarMovementBlockAreaPhaseConfig WavesPhaseConfig "},
		{R"({ "$type": "SingleWaveFightStage", "SingleWavePhaseConfig": {} })", "SingleWavePhaseConfig "},
		{R"({ "$type": "ArenaStage" })", "ArenaWavePhaseConfig "},
		{R"({ "$type": "ArenaStage", "CarMovementBlockAreaRadius": 20 })", "AddCarMovementBlockAreaPhaseConfig ArenaWavePhaseConfig "},
		{R"({ "$type": "DefendObjectStage", "UnitToDefend": {} })",
			"CompleteAnyPhaseConfig( DefendUnitPhaseConfig InfiniteWavesPhaseConfig ) "},
		{R"({ "$type": "AcceptDialogStage", "AcceptDialogPhaseConfig": {} })", "AcceptDialogPhaseConfig "},
		{R"({ "$type": "DialogStage", "DialogWithEnemy": {} })", "DialogWithEnemyPhaseConfig "},
		{R"({ "$type": "InteractionStage", "InteractionConfig": {} })", "InteractionPhaseConfig "},
		{R"({ "$type": "InteractUnitStage", "InteractUnitPhase": {} })", "InteractUnitPhaseConfig "},
		{R"({ "$type": "DeliveryStage", "PathPoints": [{}, {}] })", "SetPlayerAttributesPhaseConfig ReachPointPhaseConfig "
			"CompleteTaskInTimePhaseConfig( ReachPointPhaseConfig ReachPointPhaseConfig ) SetPlayerAttributesPhaseConfig "},
		{R"({ "$type": "DeliveryStage", "IsStartPointDisabled": true })",
			"SetPlayerAttributesPhaseConfig CompleteTaskInTimePhaseConfig( ) SetPlayerAttributesPhaseConfig "},
		{R"({ "$type": "SetEquipmentStage" })", ""},
		{R"({ "$type": "SetEquipmentStage", "Equipment": ["Bag", "Hat"] })", "EquipEquipmentPhaseConfig EquipEquipmentPhaseConfig "},
		{R"({ "$type": "SetMissionEnemyActiveStage" })",
			"SetEnemyPassiveSkillEnablePhaseConfig SetEliteUnitsHealthBarEnablePhaseConfig "},
		{R"({ "$type": "SetMissionEnvironmentActiveStage" })", "SetMissionEnvironmentActivePhaseConfig "},
		{R"({ "$type": "SetMissionEnvironmentActiveStage", "IncludeEnemies": true })",
			"SetMissionEnvironmentActivePhaseConfig SetEnemyEnablePhaseConfig "},
		{R"({ "$type": "LoadSceneStage" })", "LoadScenePhaseConfig "},
		{R"({ "$type": "TimelineCutsceneStage", "CutscenePhase": {} })", "SetPlayerAttributesPhaseConfig SetActiveScreenPhaseConfig "
			"RestoreSquadHealthPhaseConfig SetPlayerRootMotionPhaseConfig TimelineCutscenePhaseConfig SetPlayerRootMotionPhaseConfig "
			"SetActiveScreenPhaseConfig SetPlayerAttributesPhaseConfig "},
		{R"({ "$type": "TimelineCutsceneStage", "CutscenePhase": {}, "FadeScreenShowing": "ShowFadeScreenOnEnter" })",
			"SetPlayerAttributesPhaseConfig SetActiveScreenPhaseConfig SetActiveScreenPhaseConfig RestoreSquadHealthPhaseConfig "
			"SetActiveScreenPhaseConfig SetPlayerRootMotionPhaseConfig TimelineCutscenePhaseConfig SetPlayerRootMotionPhaseConfig "
			"SetActiveScreenPhaseConfig SetPlayerAttributesPhaseConfig "},
		{R"({ "$type": "AnimationCinematicStage" })", "SetPlayerAttributesPhaseConfig RestoreSquadHealthPhaseConfig "
			"PlayerPlayCinematicAnimationPhaseConfig SetPlayerAttributesPhaseConfig "},
		{R"({ "$type": "AnimationCinematicStage", "ShowFadeOnBeginningScreen": true })", "SetPlayerAttributesPhaseConfig "
			"SetActiveScreenPhaseConfig RestoreSquadHealthPhaseConfig SetActiveScreenPhaseConfig "
			"PlayerPlayCinematicAnimationPhaseConfig SetPlayerAttributesPhaseConfig "},
		{R"({ "$type": "ChaseCarStage", "StopCarCinematicConfig": {} })", "CompleteAnyPhaseConfig( NonLoosePhasesQueuePhaseConfig( "
			"ZipToChaseCarPhaseConfig StopCarCinematicPhaseConfig ) DestroyCarPhaseConfig ) ResetRoadsPhaseConfig "},
		{R"({ "$type": "SpawnMissionCarStage" })", "SpawnMissionCarPhaseConfig "},
		{R"({ "$type": "SetTrafficLightsStage" })", "ResetTrafficLightsPhaseConfig "},
		{R"({ "$type": "SetTrafficLightsStage", "IsRedLightsEnabled": true })", "SetStateTrafficLightsPhaseConfig "},
		{R"({ "$type": "WebIntroTutorialStage", "WebIntroTutorialConfig": {} })", "WebIntroTutorialPhaseConfig "},
		{R"({ "$type": "FadeScreenSwitchStage" })", "SetActiveScreenPhaseConfig "},
		{R"({ "$type": "SetBattleUIStage" })", "SetActiveScreenPhaseConfig "},
	};
	for (const auto& [stage, story] : stages)
	{
		// ShowMissionNarrativeOnStart isn't given here, so the story holds the phases of the stage
		// and nothing before them.
		StagedMissionConfig config;
		ContentReader reader;
		reader.Read("Mission.json", R"({ "Stages": [)" + std::string(stage) + "] }", config);
		reader.ThrowErrors();
		// The same config is unfolded twice into fresh lists and has to tell the same story, so a
		// stage must not use up or alter its own parts while adding phases.
		for (int walk = 0; walk < 2; ++walk)
		{
			PhaseConfigs phases;
			config.AddPhases(std::make_shared<AnyMission>(), phases);
			EXPECT_EQ(StoryOf(phases), story) << stage;
		}
	}
}

TEST(StagedMissionTest, MissionsWithCutscenesBringTheHeroInAndOut)
{
	// Pieces that recur in the stories below. They keep the trailing space that StoryOf writes, so
	// they can simply be joined. The last two leave brackets open: together opens the group and
	// its first sequence, also closes that sequence and opens the second, and a story that uses
	// them must end with ") ) ".
	const std::string begin = "SetPlayerAttributesPhaseConfig SetActiveScreenPhaseConfig ";
	const std::string cutscene = "SetPlayerRootMotionPhaseConfig TimelineCutscenePhaseConfig SetPlayerRootMotionPhaseConfig ";
	const std::string end = "SetActiveScreenPhaseConfig SetPlayerAttributesPhaseConfig ";
	const std::string fight = "ShowMissionNarrativePhaseConfig WavesPhaseConfig ";
	const std::string health = "RestoreSquadHealthPhaseConfig ", roads = "AddCarMovementBlockAreaPhaseConfig ";
	const std::string together = "ParallelPhasesPhaseConfig( SequenceOfPhasesPhaseConfig( ", also = ") SequenceOfPhasesPhaseConfig( ";
	// Each text begins with the name of the kind and may go on with fields, since it is put right
	// after "$type" below. In the fights, the block area and the opening phases come only with a
	// CutscenePhase. IsSequential replaces the parallel group with a plain order: cutscene, fight,
	// then the second cutscene with a single switch of the screen before it. In the reach point
	// mission the point is reached before the hero is prepared, and the scene is loaded last.
	const std::pair<const char*, std::string> kinds[] = {
		{R"("TimelineMissionConfig", "CutsceneConfig": {})", "SetActiveScreenPhaseConfig SetActiveScreenPhaseConfig "
			"SetActiveScreenPhaseConfig TimelineCutscenePhaseConfig SetActiveScreenPhaseConfig "},
		{R"("TimelineCinematicFightMissionConfig")", health + together + fight + also + end + ") ) "},
		{R"("TimelineCinematicFightMissionConfig", "CutscenePhase": {})",
			health + roads + begin + together + fight + also + cutscene + end + ") ) "},
		{R"("TimelineCinematicFightMissionConfig", "CutscenePhase": {}, "IsSequential": true, "CutsceneAfterFightPhase": {})",
			health + roads + begin + cutscene + end + fight + "SetActiveScreenPhaseConfig " + cutscene + end},
		{R"("TimelineCinematicReachPointMissionConfig")", health + end},
		{R"("TimelineCinematicReachPointMissionConfig", "ReachPointConfig": {}, "CutscenePhase": {}, "NeedToChangeScene": true)",
			"ReachPointPhaseConfig " + begin + health + cutscene + end + "LoadScenePhaseConfig "},
		{R"("TimelineCinematicReachPointAndFightMissionConfig", "ReachPointConfig": {}, "Equipment": ["Bag"])",
			"EquipEquipmentPhaseConfig " + together + "ReachPointPhaseConfig " + health + end + also + fight + ") ) "},
	};
	for (const auto& [kind, story] : kinds)
	{
		Owned<MissionConfig> config;
		ContentReader reader;
		// Closes the object begun here: the kind "TimelineMissionConfig" with its field becomes {
		// "$type": "TimelineMissionConfig", "CutsceneConfig": {} }. The reader then creates the
		// config of that kind in the empty owner.
		reader.Read("Mission.json", R"({ "$type": )" + std::string(kind) + " }", config);
		reader.ThrowErrors();
		PhaseConfigs phases;
		config->AddPhases(std::make_shared<AnyMission>(), phases);
		EXPECT_EQ(StoryOf(phases), story) << kind;
	}
}

TEST(StagedMissionTest, AFightOfTestersLeavesTheStreetsAsTheyAre)
{
	DebugFightMissionConfig config;
	config.FightMissionConfig = Make<FightMissionConfig>();
	// Both flags are switched on in the inner fight, yet no traffic light phase may appear in the
	// story. The waves are taken over, and the phase that sets the enemies' health follows them.
	config.FightMissionConfig->SetTrafficLightsToRed = config.FightMissionConfig->ResetTrafficLights = true;
	PhaseConfigs phases;
	config.AddPhases(std::make_shared<AnyMission>(), phases);
	EXPECT_EQ(StoryOf(phases), "WavesPhaseConfig SetEnemyHealthPhaseConfig ");
}
