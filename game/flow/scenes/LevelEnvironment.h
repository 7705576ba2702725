/*
 * Declares the keeper of level-dependent scenery, which holds one slot per asset id and refreshes
 * the slots when signals arrive. Initialize has to run first, since nothing is placed before it
 * subscribes. Its services are held by reference and must outlive it.
 */
#pragma once

#include "base/Ref.h"
#include "base/events/Subscription.h"
#include "base/ids/GameObjectAssetId.h"
#include "base/records/Map.h"
#include "game/core/ISceneTenant.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <array>

namespace rooftop {

class Container;
class IAssetDatabase;
class ICampaignLevelProvider;
class IEnvironmentByCampaignLevelSetConfiguration;
class ISceneService;
class SceneObject;
class SignalBus;

// Things that stand in a scene only for some levels of the campaign.
class LevelEnvironment final : public INeedInitialize, public ISceneTenant
{
public:
	LevelEnvironment(SignalBus& signals, const IEnvironmentByCampaignLevelSetConfiguration& environments,
		const ICampaignLevelProvider& levels, const ISceneService& scenes, const IAssetDatabase& assets, Container& services)
		: _signals(signals), _environments(environments), _levels(levels), _scenes(scenes), _assets(assets),
		  _services(services) {}

	void Initialize() override;
	void Clear();
	void LeaveScene() override { Clear(); }

private:
	void Update();

	SignalBus& _signals;
	const IEnvironmentByCampaignLevelSetConfiguration& _environments;
	const ICampaignLevelProvider& _levels;
	const ISceneService& _scenes;
	const IAssetDatabase& _assets;
	Container& _services;
	Map<GameObjectAssetId, Ref<SceneObject>> _standing;
	// The handlers capture this object and reach the map through Update. Declared last, the
	// subscriptions are destroyed first, while the map still exists.
	std::array<Subscription, 2> _subscriptions;
};

} // namespace rooftop
