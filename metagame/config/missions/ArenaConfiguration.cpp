/*
 * Answers questions about arenas from the game config, read again on each call. Lookups by arena
 * id go through GetArenaConfig, and everything starts from Set(). Two answers also depend on the
 * condition service: whether the game should go to an arena and whether the player may enter one.
 */
#include "metagame/config/missions/ArenaConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/conditions/IConditionService.h"
#include "metagame/config/missions/ArenaConfig.h"
#include "metagame/config/missions/ArenaSetConfig.h"
#include "metagame/config/settings/ResourceViewConfig.h"

namespace rooftop {

// Returns the id of the arena to go to, not a flag. Conditions are checked in list order and the
// first one met wins: if the second and third of three are met, the second arena is returned and
// the third isn't checked.
std::optional<ArenaId> ArenaConfiguration::IsNeedToArenaLoad() const
{
	for (const ArenaConfig& arena : Records(Set().Items))
		if (_conditionService.Check(Need(arena.NeedArenaLoadCondition, "NeedArenaLoadCondition")))
			return arena.ArenaId;
	return std::nullopt;
}

// Uses a different condition from IsNeedToArenaLoad, so an arena can be open to the player without
// the game going there by itself.
bool ArenaConfiguration::IsArenaAvailable(ArenaId arenaId) const
{
	return _conditionService.Check(
		Need(GetArenaConfig(arenaId).ArenaAvailabilityCondition, "ArenaAvailabilityCondition"));
}

SceneId ArenaConfiguration::GetArenaScene(ArenaId arenaId) const
{
	return GetArenaConfig(arenaId).ArenaSceneId;
}

bool ArenaConfiguration::HasPostBattleScreen(ArenaId arenaId) const
{
	return GetArenaConfig(arenaId).HasPostBattleScreen;
}

const List<int>& ArenaConfiguration::GetDisabledProgressPopupArenaLevels(ArenaId arenaId) const
{
	return GetArenaConfig(arenaId).DisabledProgressPopupArenaLevels;
}

// The next mission waits until the notification is gone, so its time serves as the cooldown: 3 in
// the config gives three seconds.
Duration ArenaConfiguration::GetNextMissionCooldown(ArenaId arenaId) const
{
	return Duration::FromSeconds(GetArenaConfig(arenaId).SecondsToHideNotification);
}

// Returns the arena that uses the scene, or nothing for a scene outside the arenas. If two arenas
// share a scene, the first is returned.
std::optional<ArenaId> ArenaConfiguration::IsArenaScene(SceneId sceneId) const
{
	const ArenaConfig* arena = FindFirst(Set().Items, &ArenaConfig::ArenaSceneId, sceneId);
	return arena ? std::optional(arena->ArenaId) : std::nullopt;
}

std::vector<ArenaId> ArenaConfiguration::GetAllArenaIds() const
{
	std::vector<ArenaId> ids;
	for (const ArenaConfig& arena : Records(Set().Items))
		ids.push_back(arena.ArenaId);
	return ids;
}

const IArenaViewInfo& ArenaConfiguration::GetViewInfo(ArenaId arenaId) const
{
	return Need(GetArenaConfig(arenaId).ArenaViewConfig, "ArenaViewConfig");
}

// An arena needs a RewardConfig even if all its levels give the default reward, which is stored in
// there.
const List<Owned<IContent>>& ArenaConfiguration::GetRewards(ArenaId arenaId, int arenaLevel) const
{
	return Need(GetArenaConfig(arenaId).RewardConfig, "RewardConfig").GetRewards(arenaLevel);
}

// Resource views belong to the whole set, so the sprite is the same in every arena. The first
// matching view wins.
SpriteAssetId ArenaConfiguration::GetResourceSpriteId(const IResource& resource) const
{
	auto matches = [&](const ResourceViewConfig& view) {
		// A view without a resource matches nothing; the test also keeps IsMatch from being called
		// through null.
		return view.Resource && view.Resource->IsMatch(resource);
	};
	return Found<InvalidOperationException>(FindFirst(Set().ResourceViews, matches), "Can't find {0} for {1}",
		"ResourceViewConfig", KindName(resource)).SpriteAssetId;
}

const ArenaSetConfig& ArenaConfiguration::Set() const
{
	return Need(_gameConfigProvider.Get().ArenaSet, "ArenaSet");
}

// An unknown id goes to Found with InvalidOperationException, so callers get a reference and no
// null to test.
const ArenaConfig& ArenaConfiguration::GetArenaConfig(ArenaId arenaId) const
{
	return Found<InvalidOperationException>(FindFirst(Set().Items, &ArenaConfig::ArenaId, arenaId),
		"Can't find {0} with id {1}", "ArenaConfig", arenaId);
}

} // namespace rooftop
