/*
 * Marks out districts by a box for open ones and a sphere for locked ones. Both measure their
 * collider once in `Construct`, add themselves to their storage and switch themselves off, so they
 * do nothing until they are enabled.
 */
#include "game/city/districts/DistrictAreas.h"

#include "base/container/Container.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/SceneObject.h"
#include "game/city/IDistrictIdProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(DistrictVolume, Component, District)
DESCRIBE_DERIVED(DistrictLocker, Component, District)

// --- The volume

void DistrictVolume::Construct(IDistrictIdUpdater& player, IDistrictVolumesStorage& volumes)
{
	_player = &player;
	// `Contains` uses this copy, so it needs no active collider.
	if (auto* box = Object().Find<BoxCollider>())
		_bounds = box->Bounds();
	volumes.Add(*this);
	Disable();
}

void DistrictVolume::Enable() { Object().SetActive(true); }
void DistrictVolume::Disable() { Object().SetActive(false); }

void DistrictVolume::WhenTriggerEntered(Collider& other)
{
	// Other units, and things that are no units, do not change the player's district.
	const auto* unit = other.Object().Find<IUnit>();
	if (unit && unit->Team() == UnitType::Player)
		_player->SetPlayerCurrentDistrictId(District);
}

// --- The locker

void DistrictLocker::Construct(IDistrictLockersStorage& lockers)
{
	if (auto* sphere = Object().Find<SphereCollider>())
	{
		_middle = sphere->Bounds().Center();
		// Half the width of the bounds: a sphere 40 wide has a radius of 20.
		_radius = sphere->Bounds().Size().x / 2;
	}
	lockers.Add(*this);
	Disable();
}

bool DistrictLocker::Contains(const Vector3& point) const
{
	return Object().IsActiveInHierarchy() && Distance(_middle, point) <= _radius;
}

Vector3 DistrictLocker::Center() const { return Object().Position(); }
void DistrictLocker::Enable() { Object().SetActive(true); }
void DistrictLocker::Disable() { Object().SetActive(false); }

} // namespace rooftop
