/*
 * Creates summons from prefabs, moves them each frame and removes them when they ask for it, when
 * a caller's filter picks them or when the mission ends. Spawn puts a summon into _summons once
 * its initializer accepts it, and the other methods work on that list. Initialize has to run
 * first, or the three signals clear nothing.
 */
#include "game/skills/gadgets/SummonsManager.h"

#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/core/GameTime.h"
#include "game/core/IAssetDatabase.h"
#include "game/core/TryTo.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(SummonModel, PrefabId)

void SummonsManager::Initialize()
{
	EndAllAt<MissionRestartSignal>();
	EndAllAt<SceneLoadStartedSignal>();
	EndAllAt<RevivePlayerFailSignal>();
}

template<class Signal>
void SummonsManager::EndAllAt()
{
	_missionEnds.push_back(_game.Subscribe<Signal>([this] { EndAll(); }));
}

void SummonsManager::EndAll()
{
	// The list is emptied before the loop, so whatever Disarm or Destroy sets off finds no summons
	// here.
	for (const Ref<ISummon>& summon : std::exchange(_summons, {}))
		if (summon)
		{
			summon->Disarm();
			summon->Destroy();
		}
}

void SummonsManager::Spawn(const GameObjectAssetId& prefab, const Vector3& position, const Quaternion& rotation,
	const std::function<bool(ISummon& summon)>& initialize)
{
	SceneObject& object = Scenes::Current().Instantiate(*_assets.GetGameObject(prefab),
		{.Position = position, .Rotation = rotation, .Services = &_services});
	auto* summon = object.Find<ISummon>();
	if (!summon || !initialize(*summon))
	{
		object.Destroy();
		throw ConfigurationException(Format("The template {0} is no summon of this kind.", prefab));
	}
	_summons.emplace_back(*summon);
}

// In the loops below a blow may end the mission, which removes summons.

void SummonsManager::Tick()
{
	const float deltaTime = FrameTime();
	if (deltaTime == 0)
		return;
	// Going backwards, the removal of entry i - 1 doesn't shift those still to come. If a blow
	// empties a list of five at i = 5, the steps from 4 to 1 are skipped.
	for (std::size_t i = _summons.size(); i > 0; --i)
		if (i > _summons.size())
			continue;
		else if (const Ref<ISummon> summon = _summons[i - 1]; !summon || summon->IsNeedDestroy())
			Destroy(i - 1);
		else
			TryTo("move a summon", [&] { summon->Tick(deltaTime); });
}

void SummonsManager::DestroyAll(Kind kind)
{
	for (std::size_t i = _summons.size(); i > 0; --i)
		if (i <= _summons.size() && _summons[i - 1] && kind(*_summons[i - 1]))
			Destroy(i - 1);
}

void SummonsManager::Destroy(std::size_t index)
{
	const Ref<ISummon> summon = _summons[index];
	// The entry goes before the object is destroyed, so a call back into the manager doesn't meet
	// it.
	_summons.erase(_summons.begin() + static_cast<std::ptrdiff_t>(index));
	if (summon)
		summon->Destroy();
}

bool SummonsManager::HasAny(Kind kind) const
{
	return std::ranges::any_of(_summons, [&](const Ref<ISummon>& summon) { return summon && kind(*summon); });
}

} // namespace rooftop
