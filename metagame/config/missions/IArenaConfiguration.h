#pragma once

#include "base/ids/ArenaId.h"
#include "base/ids/SceneId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/records/List.h"
#include "base/records/Owned.h"
#include "base/time/Duration.h"

#include <optional>
#include <vector>

namespace rooftop {

struct IArenaViewInfo;
struct IContent;
struct IResource;

class IArenaConfiguration
{
public:
	virtual ~IArenaConfiguration() = default;

	// The arena that the game must load now, after a campaign mission; none if no arena wants it.
	virtual std::optional<ArenaId> IsNeedToArenaLoad() const = 0;

	// Whether it can be entered from the city now.
	virtual bool IsArenaAvailable(ArenaId arenaId) const = 0;

	virtual SceneId GetArenaScene(ArenaId arenaId) const = 0;
	virtual bool HasPostBattleScreen(ArenaId arenaId) const = 0;
	virtual const List<int>& GetDisabledProgressPopupArenaLevels(ArenaId arenaId) const = 0;
	virtual Duration GetNextMissionCooldown(ArenaId arenaId) const = 0;

	// The arena that is fought in this scene, if there is one.
	virtual std::optional<ArenaId> IsArenaScene(SceneId sceneId) const = 0;

	virtual std::vector<ArenaId> GetAllArenaIds() const = 0;
	virtual const IArenaViewInfo& GetViewInfo(ArenaId arenaId) const = 0;
	virtual const List<Owned<IContent>>& GetRewards(ArenaId arenaId, int arenaLevel) const = 0;
	virtual SpriteAssetId GetResourceSpriteId(const IResource& resource) const = 0;
};

} // namespace rooftop
