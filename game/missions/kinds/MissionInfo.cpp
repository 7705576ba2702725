/*
 * Answers what the game asks about a placed mission, from the plan of its family and from the
 * configuration in its template. The list of phases and the reward are built anew at each call, so
 * callers may change what they get.
 */
#include "game/missions/kinds/MissionInfo.h"

#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "game/missions/PlayerEntryPoint.h"
#include "game/missions/kinds/MissionConfig.h"
#include "game/missions/phases/SetMusicThemePhase.h"
#include "game/missions/places/MissionEnvironment.h"
#include "metagame/core/MissionType.h"

namespace rooftop {

namespace {

// Searches from the start again after each removal, so repeated marks go as well:
// "Camp(Clone)(Clone)" becomes "Camp".
std::string WithoutCopyMarks(std::string name)
{
	constexpr std::string_view mark = "(Clone)";
	for (std::size_t at = name.find(mark); at != std::string::npos; at = name.find(mark))
		name.erase(at, mark.size());
	return name;
}

// The player comes across these while he is on his way to a mission of the campaign or to a side mission.
bool IsBesideTheWay(MissionFamily family)
{
	return family == MissionFamily::Encounter || family == MissionFamily::DazuCamp || family == MissionFamily::Portal
		|| family == MissionFamily::Event;
}

} // namespace

MissionInfo::MissionInfo(MissionPlan plan, rooftop::MissionEnvironmentId id, MissionEnvironment& place)
	: _plan(std::move(plan)), _name(WithoutCopyMarks(place.Object().Name())), _id(id), _entryPoint(place.EntryPoint),
	  _object(place.Object()), _config(place.MissionConfig.Share())
{
}

bool MissionInfo::ShowMissionNarrativeOnStart() const { return _config->ShowMissionNarrativeOnStart; }
bool MissionInfo::ShowMissionIndicator() const { return _config->ShowMissionIndicator; }
const IMissionNarrativeConfig* MissionInfo::StartMissionNarrative() const { return _config->StartMissionNarrative.Get(); }
rooftop::MissionType MissionInfo::Type() const { return _config->Type(); }

PhaseConfigs MissionInfo::GetPhases() const
{
	PhaseConfigs phases;
	if (_config->SetMusicThemeConfig)
	{
		auto& music = AddPhase<SetMusicThemePhaseConfig>(phases);
		// Only the theme is copied from the configuration, which is shared and const; the enemies
		// depend on the id of this one placed mission.
		music.MusicTheme = _config->SetMusicThemeConfig->MusicTheme;
		if (IsBesideTheWay(_plan.Family))
			music.Enemies = _id.EnemyGroup();
	}
	// The phases get shared ownership of this object, which shared_from_this can give only if a
	// shared_ptr already owns it.
	_config->AddPhases(shared_from_this(), phases);
	return phases;
}

Contents MissionInfo::GetReward(bool isMissionSuccess) const
{
	// A copy, so that a second call doesn't pay the extra reward twice.
	Contents reward = _plan.Reward;
	_config->AddReward(isMissionSuccess, reward);
	return reward;
}

} // namespace rooftop
