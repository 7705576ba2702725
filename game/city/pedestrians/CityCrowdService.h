/*
 * Declares the service that holds both the pool of hidden passers-by and the list of those in the
 * streets; leaving the scene moves everybody from the list to the pool.
 */
#pragma once

#include "base/container/Hooks.h"
#include "game/city/ICityCrowdService.h"
#include "game/city/pedestrians/CityCrowdPool.h"
#include "game/core/ISceneTenant.h"

namespace rooftop {

class IPlayerProvider;
struct Vector3;

// The passers-by in the streets. Each gets a full update in every fourth frame, one after another.
class CityCrowdService final : public ICityCrowdService, public ITick, public ISceneTenant
{
public:
	CityCrowdService(
		IGameObjectFactory& factory, const CityCrowdConfiguration& configuration, const IPlayerProvider& players)
		: _pool(factory, configuration), _players(players) {}

	// This is the list itself, not a copy. TrySpawn, Remove and Clear change it, so none of them
	// may run while a caller walks through it.
	const std::vector<CityCrowdUnit*>& Units() const { return _units; }

	void Clear() override;
	void LeaveScene() override { Clear(); }
	void PreCreateUnits(int amount) override { _pool.PreCreate(amount); }
	SceneObject* TrySpawn(const NpcNavMeshSpawnAreaSegment& segment) override;
	void Remove(SceneObject& unit) override;
	void Tick() override;

private:
	bool HasRoomAt(const Vector3& place) const;
	void KeepApart() const;

	CityCrowdPool _pool;
	const IPlayerProvider& _players;
	std::vector<CityCrowdUnit*> _units;
};

} // namespace rooftop
