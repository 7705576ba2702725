#pragma once

#include "base/ids/ArenaId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/time/Duration.h"
#include "metagame/contents/Contents.h"

namespace rooftop {

class IArenaConfiguration;
struct ArenaSetState;
struct ArenaState;
struct IArenaContentItemViewInfo;
struct IArenaViewInfo;
struct IResource;

// How far the player has come in each arena, and in which one the player is. Outside of arenas only the id of the current
// arena may be asked for.
class ArenaSet
{
public:
	ArenaSet(std::shared_ptr<ArenaSetState> state, const IArenaConfiguration& configuration);

	ArenaId CurrentArenaId() const;     // missing outside
	int CompletedMissionsCount() const; // which is the arena's level
	Contents CurrentRewards() const;    // for the mission that brought the player to this level
	Contents NextRewards() const;       // for the mission to come
	bool HasPostBattleScreen() const;
	bool IsProgressPopupShow() const;
	Duration NextMissionCooldown() const;
	const IArenaViewInfo& ViewInfo() const;
	const IArenaContentItemViewInfo& CurrentContentItemViewInfo() const; // of the next special reward, or the last one

	int GetCompletedMissionsCount(ArenaId arenaId) const;
	SpriteAssetId GetResourceSpriteId(const IResource& resource) const;

	void EnterArena(ArenaId arenaId);
	void ExitArena();
	void CompleteMission();

private:
	ArenaState& Current() const;

	std::shared_ptr<ArenaSetState> _state;
	const IArenaConfiguration& _configuration;
};

} // namespace rooftop
