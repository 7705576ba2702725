/*
 * Places configured objects in the current scene and removes them as the campaign level moves.
 * Both signals lead to the same pass, which compares the records for this scene with what already
 * stands, so repeating it places no second copy. Leaving the scene destroys what is left.
 */
#include "game/flow/scenes/LevelEnvironment.h"

#include "base/events/SignalBus.h"
#include "engine/scene/Scenes.h"
#include "game/core/IAssetDatabase.h"
#include "game/core/TryTo.h"
#include "game/flow/ISceneService.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/world/EnvironmentByCampaignLevelConfig.h"
#include "metagame/config/world/IEnvironmentByCampaignLevelSetConfiguration.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"

namespace rooftop {

void LevelEnvironment::Initialize()
{
	_subscriptions = {
		_signals.Subscribe<TrySpawnEnvironmentSignal>([this] { Update(); }),
		_signals.Subscribe<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) {
			if (signal.State == BattleLoopState::Started)
				Update();
		}),
	};
}

void LevelEnvironment::Update()
{
	const int level = _levels.CurrentLevel();
	const SceneId scene = _scenes.CurrentSceneId();
	for (const auto& environment : Records(_environments.EnvironmentByCampaignLevelConfigs()))
	{
		if (!(environment.SceneId == scene))
			continue;
		Ref<SceneObject>& standing = _standing[environment.EnvironmentId];
		// The first level counts and the last doesn't: with 3 and 5 it stands at levels 3 and 4
		// and goes at 5.
		const bool isWanted = level >= environment.SpawnAtCampaignLevel && level < environment.DespawnAtCampaignLevel;
		if (!isWanted && standing)
			standing->Destroy();
		if (isWanted && !standing)
			TryTo("place something for this level", [&] {
				// If this throws, nothing is assigned, so the slot stays empty and the next pass
				// tries again.
				standing = Scenes::Current().Instantiate(*_assets.GetGameObject(environment.EnvironmentId),
					{.Position = environment.Position, .Rotation = Quaternion::Identity, .Services = &_services});
			});
	}
}

void LevelEnvironment::Clear()
{
	// Slots can be empty, since Update makes one before it knows whether the thing is wanted.
	for (const auto& [id, standing] : _standing)
		if (standing)
			standing->Destroy();
	_standing.Clear();
}

} // namespace rooftop
