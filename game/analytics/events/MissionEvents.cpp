/*
 * Reports how missions, cutscenes, tutorials and arena stages go, as product events. Mission
 * events take their description from the BaseLevelAnalytic that the caller fills in, and arena
 * events name the arena and mostly a stage. The events that end a level or a stage are built in a
 * local EventData first, because AddPerformanceTrackingData appends the frame figures to it before
 * it is moved into the sender. No order of calls is enforced: a completion can be sent without a
 * start.
 */
#include "base/ids/ArenaId.h"
#include "base/ids/MissionChainId.h"
#include "base/maths/Maths.h"
#include "game/analytics/BaseLevelAnalytic.h"
#include "game/analytics/IAnalytics.h"
#include "game/analytics/PerformanceTrackingData.h"

namespace rooftop {

// Appends the same eleven keys whether or not anything was measured. A null pointer is replaced by
// a default PerformanceTrackingData, which is also what a tracker returns when it counted no
// frames, so the two cases look alike in the event.
void IAnalytics::AddPerformanceTrackingData(const PerformanceTrackingData* performance, EventData& data)
{
	const PerformanceTrackingData measured = performance ? *performance : PerformanceTrackingData();
	// Slow frame ratios run from 0 to 1 and are sent as whole percents: 0.25 becomes 25. The
	// InBattlePercent group below is already scaled to 100 by the tracker and must not pass
	// through this again.
	const auto percent = [](float ratio) { return RoundToInt(ratio * 100); };
	data.Add("AverageFPS", measured.AverageFps);
	data.Add("SlowFrameRatio", percent(measured.SlowFrameRatio));
	data.Add("InBattleFps", measured.InBattleFps);
	data.Add("InBattleSfr", percent(measured.InBattleSfr));
	data.Add("FreePlayFps", measured.FreePlayFps);
	data.Add("FreePlaySfr", percent(measured.FreePlaySfr));
	data.Add("CinematicFps", measured.CinematicFps);
	data.Add("CinematicSfr", percent(measured.CinematicSfr));
	data.Add("InBattlePercent", measured.InBattlePercent);
	data.Add("FreePlayPercent", measured.FreePlayPercent);
	data.Add("CinematicPercent", measured.CinematicPercent);
}

// The hero durations are an EventData of their own and go in as one nested value, so their keys
// cannot collide with those of the level.
void IAnalytics::LevelStarted(const BaseLevelAnalytic& level, const EventData& heroActiveDuration)
{
	SendProductEvent("LevelStarted", {{"LevelScheme", level.LevelScheme}, {"MissionPoint", level.MissionPoint},
		{"HeroActiveDuration", heroActiveDuration}, {"LevelType", level.LevelType},
		{"ChainMissionNumber", level.ChainMissionNumber}, {"CompletedArcs", level.CompletedArcs}});
}

void IAnalytics::LevelCompleted(const BaseLevelAnalytic& level, const EventData& heroActiveDuration, int duration,
	const EventData& equippedGadgets, const EventData& selectedSkins, const EventData& skills,
	const PerformanceTrackingData* performance)
{
	EventData data{{"LevelScheme", level.LevelScheme}, {"MissionPoint", level.MissionPoint},
		{"HeroActiveDuration", heroActiveDuration}, {"Duration", duration}, {"LevelType", level.LevelType},
		{"ChainMissionNumber", level.ChainMissionNumber}, {"EquippedGadgets", equippedGadgets},
		{"SelectedSkins", selectedSkins}, {"CompletedArcs", level.CompletedArcs}, {"Skills", skills}};
	// This has to come before the move in the next statement, which gives the contents of data
	// away.
	AddPerformanceTrackingData(performance, data);
	SendProductEvent("LevelCompleted", std::move(data));
}

void IAnalytics::LevelFailed(const BaseLevelAnalytic& level, const EventData& heroActiveDuration, int duration,
	const EventData& equippedGadgets, const PerformanceTrackingData* performance, std::string_view reason)
{
	EventData data{{"LevelScheme", level.LevelScheme}, {"MissionPoint", level.MissionPoint},
		{"HeroActiveDuration", heroActiveDuration}, {"Duration", duration}, {"LevelType", level.LevelType},
		{"ChainMissionNumber", level.ChainMissionNumber}, {"EquippedGadgets", equippedGadgets},
		{"CompletedArcs", level.CompletedArcs}};
	AddPerformanceTrackingData(performance, data);
	// The key is present only when there is a reason, unlike in StageFailed, which sends Reason
	// even when it is empty.
	if (!reason.empty())
		data.Add("Reason", reason);
	SendProductEvent("LevelFailed", std::move(data));
}

void IAnalytics::LevelAccepted(const BaseLevelAnalytic& level)
{
	SendProductEvent("LevelAccepted",
		{{"LevelType", level.LevelType}, {"ChainMissionNumber", level.ChainMissionNumber}});
}

// Takes the mission's values one by one instead of a BaseLevelAnalytic. The list of arcs comes by
// value so that it can be moved on into the event.
void IAnalytics::LevelRestarted(const MissionChainId& levelType, int chainMissionNumber,
	std::vector<std::string> completedArcs)
{
	SendProductEvent("LevelRestarted", {{"LevelType", levelType}, {"ChainMissionNumber", chainMissionNumber},
		{"CompletedArcs", std::move(completedArcs)}});
}

void IAnalytics::CutsceneStarted(const BaseLevelAnalytic& level, std::string_view cutsceneId)
{
	SendProductEvent("CutSceneStarted", {{"LevelType", level.LevelType},
		{"ChainMissionNumber", level.ChainMissionNumber}, {"CutSceneId", cutsceneId}});
}

void IAnalytics::CutsceneSkipped(const BaseLevelAnalytic& level, std::string_view cutsceneId, double playedTime,
	double duration)
{
	SendProductEvent("CutSceneSkipped", {{"CutSceneId", cutsceneId}, {"LevelType", level.LevelType},
		{"ChainMissionNumber", level.ChainMissionNumber}, {"CutScenePlayedTime", playedTime},
		{"CutSceneDuration", duration}});
}

void IAnalytics::GeneratorDestroyed(const BaseLevelAnalytic& level)
{
	SendProductEvent("GeneratorDestroyed",
		{{"LevelType", level.LevelType}, {"ChainMissionNumber", level.ChainMissionNumber}});
}

// One method covers both ends of the tutorial. The duration is ignored when isStarted is true, so
// a caller may pass anything for it then.
void IAnalytics::BlockingTutorial(bool isStarted, int duration)
{
	if (isStarted)
		SendProductEvent("BlockingTutorialStarted");
	else
		SendProductEvent("BlockingTutorialCompleted", {{"Duration", duration}});
}

void IAnalytics::GoodPerformanceDetected()
{
	SendProductEvent("GoodPerformanceDetected");
	AppEvent("GoodPerformanceDetected");
}

void IAnalytics::ArenaTriedToEnter(const ArenaId& arena) { SendProductEvent("ArenaTriedToEnter", {{"Arena", arena}}); }

// The number of completed missions is sent under the key StageNumber, the same key that the stage
// events use for their stage.
void IAnalytics::ArenaEntered(const ArenaId& arena, int completedMissions)
{
	SendProductEvent("ArenaEntered", {{"Arena", arena}, {"StageNumber", completedMissions}});
}

void IAnalytics::StageStarted(const ArenaId& arena, int stageNumber)
{
	SendProductEvent("StageStarted", {{"Arena", arena}, {"StageNumber", stageNumber}});
}

void IAnalytics::StageCompleted(const ArenaId& arena, int stageNumber, int duration,
	const PerformanceTrackingData* performance)
{
	EventData data{{"Arena", arena}, {"StageNumber", stageNumber}, {"Duration", duration}};
	AddPerformanceTrackingData(performance, data);
	SendProductEvent("StageCompleted", std::move(data));
}

// The sub-stage is a float and is sent unrounded, next to the whole stage number.
void IAnalytics::StageFailed(const ArenaId& arena, int stageNumber, int duration, std::string_view reason,
	float subStage, const PerformanceTrackingData* performance)
{
	EventData data{{"Arena", arena}, {"StageNumber", stageNumber}, {"Duration", duration}, {"Reason", reason},
		{"SubStage", subStage}};
	AddPerformanceTrackingData(performance, data);
	SendProductEvent("StageFailed", std::move(data));
}

// The event is called PlayerLeftArena, so look for that name and not the method's when following
// it in the data.
void IAnalytics::ArenaExited(const ArenaId& arena, int stageNumber, float subStage, std::string_view reason)
{
	SendProductEvent("PlayerLeftArena",
		{{"Arena", arena}, {"StageNumber", stageNumber}, {"SubStage", subStage}, {"Reason", reason}});
}

void IAnalytics::EncounterPointNotFound(std::string_view action)
{
	SendProductEvent("EncounterPoint404", {{"Action", action}});
}

} // namespace rooftop
