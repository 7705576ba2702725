/*
 * Declares the arena lookups, which combine the game config with the condition service. Callers
 * can start from a scene, from the list of ids or from the arena that wants to be loaded, and use
 * the resulting id for the other questions.
 */
#pragma once

#include "metagame/config/missions/IArenaConfiguration.h"

namespace rooftop {

class IConditionService;
class IGameConfigProvider;
struct ArenaConfig;
struct ArenaSetConfig;

class ArenaConfiguration final : public IArenaConfiguration
{
public:
	ArenaConfiguration(IConditionService& conditionService, IGameConfigProvider& gameConfigProvider)
		: _conditionService(conditionService), _gameConfigProvider(gameConfigProvider) {}

	// Empty if no arena's condition is met; otherwise the id of the arena to load.
	std::optional<ArenaId> IsNeedToArenaLoad() const override;
	bool IsArenaAvailable(ArenaId arenaId) const override;
	SceneId GetArenaScene(ArenaId arenaId) const override;
	bool HasPostBattleScreen(ArenaId arenaId) const override;
	const List<int>& GetDisabledProgressPopupArenaLevels(ArenaId arenaId) const override;
	Duration GetNextMissionCooldown(ArenaId arenaId) const override;
	// Empty if the scene belongs to no arena.
	std::optional<ArenaId> IsArenaScene(SceneId sceneId) const override;
	std::vector<ArenaId> GetAllArenaIds() const override;
	const IArenaViewInfo& GetViewInfo(ArenaId arenaId) const override;
	const List<Owned<IContent>>& GetRewards(ArenaId arenaId, int arenaLevel) const override;
	SpriteAssetId GetResourceSpriteId(const IResource& resource) const override;

private:
	// The root of all arena lookups, including the resource views, which have no arena id.
	const ArenaSetConfig& Set() const;
	const ArenaConfig& GetArenaConfig(ArenaId arenaId) const;

	// Neither service is owned; both must outlive this object.
	IConditionService& _conditionService;
	IGameConfigProvider& _gameConfigProvider;
};

} // namespace rooftop
