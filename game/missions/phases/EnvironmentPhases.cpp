/*
 * Puts the surroundings of a mission into the scene, shows or hides them, or changes the scene.
 * The instantiated object is registered under a tag made from its mission point, through which
 * other code can find it. It exists from the creation of its phase until a clear, and the next
 * preparation places it again. The other two phases are single functions wrapped in `ActPhase`.
 */
#include "game/missions/phases/EnvironmentPhases.h"

#include "base/container/Container.h"
#include "base/text/Format.h"
#include "engine/scene/Scenes.h"
#include "game/core/IAssetDatabase.h"
#include "game/flow/ISceneLoadService.h"
#include "game/flow/ISceneService.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/phases/FunctionPhase.h"
#include "studio/scene/IGameObjectRegistry.h"

namespace rooftop {

namespace {

// Without an object the phase does nothing and still passes.
void SetMissionEnvironmentActivePhase(const SetMissionEnvironmentActivePhaseConfig& place)
{
	if (place.MissionEnvironmentGameObject)
		place.MissionEnvironmentGameObject->SetActive(place.IsEnabled);
}

class InstantiateMissionEnvironmentPhase final : public FunctionPhase
{
public:
	InstantiateMissionEnvironmentPhase(const InstantiateMissionEnvironmentPhaseConfig& config, const IAssetDatabase& assets,
		const ISpawnPointsProvider& points, IGameObjectRegistry& registry, Container& services)
		: FunctionPhase(config), _config(config), _assets(assets), _points(points), _registry(registry),
		  _services(services)
	{
		// Done on creation, so the object is already registered when the phases of the mission are
		// prepared.
		Place();
	}

private:
	// A mission that was lost has been cleared.
	Flow<> OnPrepare() override
	{
		// The first preparation finds the object from the constructor and leaves it. After a clear
		// `_object` is empty, and a new one is placed.
		if (!_object)
			Place();
		co_return;
	}

	Flow<> Play() override { co_return; }

	void Place()
	{
		// Takes the position of the point but not its rotation. The prefab is used without a test,
		// so its id has to be known to the asset database.
		SceneObject& object = Scenes::Current().Instantiate(*_assets.GetGameObject(_config.MissionEnvironmentPrefab),
			{.Position = _points.Get(_config.MissionPoint).Position(), .Services = &_services});
		_object = object;
		_registry.RegisterGameObject(Tag(), object);
	}

	void OnClear() override
	{
		// Emptied at once, so a second clear does nothing and the next preparation knows that it
		// has to place a new object.
		const Ref<SceneObject> object = std::exchange(_object, {});
		if (!object)
			return;
		// Needs the object itself, so it comes before the destruction.
		_registry.UnregisterGameObject(Tag(), *object);
		object->Destroy();
	}

	// A point written as `Roof` gives `Roof_MissionEnvironment`. Registering and unregistering
	// must use the same text, and two environments at one point would share it.
	std::string Tag() const { return Format("{0}_MissionEnvironment", _config.MissionPoint); }

	const InstantiateMissionEnvironmentPhaseConfig& _config;
	const IAssetDatabase& _assets;
	const ISpawnPointsProvider& _points;
	IGameObjectRegistry& _registry;
	Container& _services;
	Ref<SceneObject> _object;
};

void LoadScenePhase(const LoadScenePhaseConfig& config, ISceneLoadService& loads, const ISceneService& scenes)
{
	// A scene that is already current isn't loaded again, so the phase can't be used to restart
	// it.
	if (config.SceneId != scenes.CurrentSceneId())
		loads.Load(config.SceneId);
}

} // namespace

DESCRIBE_DERIVED(SetMissionEnvironmentActivePhaseConfig, IPhaseConfig, MissionEnvironmentGameObject, IsEnabled)
DESCRIBE_DERIVED(InstantiateMissionEnvironmentPhaseConfig, IPhaseConfig, MissionPoint, MissionEnvironmentPrefab)
DESCRIBE_DERIVED(LoadScenePhaseConfig, IPhaseConfig, SceneId)

std::shared_ptr<IPhase> SetMissionEnvironmentActivePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<SetMissionEnvironmentActivePhase>>(*this);
}

void AddEnvironmentSwitch(const IMissionInfo& mission, bool isOn, PhaseConfigs& phases)
{
	auto& place = AddPhase<SetMissionEnvironmentActivePhaseConfig>(phases);
	// The object is read now and not when the phase plays, so the mission must have it by the time
	// this is called.
	place.MissionEnvironmentGameObject = mission.MissionEnvironmentGameObject();
	place.IsEnabled = isOn;
}

std::shared_ptr<IPhase> InstantiateMissionEnvironmentPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<InstantiateMissionEnvironmentPhase>(*this);
}

std::shared_ptr<IPhase> LoadScenePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<LoadScenePhase>>(*this);
}

} // namespace rooftop
