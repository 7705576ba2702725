/*
 * Lends out pedestrians and takes them back for reuse, creating a random kind when none is left.
 * Retrieve hands out the unit that was returned last, still hidden, and the caller gives it back
 * through Return.
 */
#include "game/city/pedestrians/CityCrowdPool.h"

#include "base/random/RandomUtility.h"
#include "engine/scene/Scenes.h"
#include "game/city/CityCrowdConfiguration.h"
#include "game/city/pedestrians/CityCrowdUnit.h"
#include "studio/scene/IGameObjectFactory.h"

namespace rooftop {

CityCrowdUnit& CityCrowdPool::Create() const
{
	const auto& kind = RandomUtility::GetRandom(_configuration.Units);
	SceneObject& object = _factory.Instantiate(kind->Unit->Object(), true);
	// The pool holds plain pointers, so its units must survive a change of scene.
	Scenes::Current().KeepAcrossLoads(object);
	auto& unit = *object.Find<CityCrowdUnit>();
	unit.SetConfiguration(kind);
	return unit;
}

void CityCrowdPool::PreCreate(int amount)
{
	for (int i = 0; i < amount; ++i)
		Return(Create());
}

CityCrowdUnit& CityCrowdPool::Retrieve()
{
	// A new unit also goes through Return, so it is hidden like a used one.
	if (_pooledUnits.empty())
		PreCreate(1);
	CityCrowdUnit& unit = *_pooledUnits.back();
	_pooledUnits.pop_back();
	return unit;
}

void CityCrowdPool::Return(CityCrowdUnit& unit)
{
	// A unit listed twice could be handed to two callers, so a second return does nothing.
	if (std::ranges::find(_pooledUnits, &unit) != _pooledUnits.end())
		return;
	unit.Hide();
	_pooledUnits.push_back(&unit);
}

} // namespace rooftop
