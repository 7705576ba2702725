/*
 * Draws a line of two points from the component's object to the place where it aims, found anew in
 * each Update while the laser is on. A target function decides the end if there is one, or else a
 * ray cast forward does. WhenCreated has to run before the laser is switched on, because it reads
 * the authored width.
 */
#include "game/combat/weapons/WeaponLaser.h"

#include "engine/flow/Flows.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/rendering/LineRenderer.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/units/UnitLayers.h"
#include "studio/routines/CoroutineExtention.h"

#include <array>

namespace rooftop {

DESCRIBE_DERIVED(WeaponLaser, Component, Laser, LaserEndPointObject, MaxDistance, ShowDuration)

void WeaponLaser::WhenCreated()
{
	_hitLayers = Layers::Current().Mask({LayerName::Player, LayerName::Skill});
	// Kept because showing the laser overwrites the renderer's start width.
	_lineWidth = Laser->StartWidth();
	Laser->SetEnabled(_isLaserEnabled);
}

void WeaponLaser::SetLaserEnabled(bool isEnabled)
{
	if (isEnabled == _isLaserEnabled)
		return;
	_isLaserEnabled = isEnabled;
	Laser->SetEnabled(isEnabled);
	if (LaserEndPointObject)
		LaserEndPointObject->SetActive(isEnabled);
	// Stops a widening that is still under way, so that two of them never write the width at once.
	Flows().Stop();
	if (isEnabled && IsRunning())
		Flows().Start(CoroutineExtention::StartLerp(
			ShowDuration, [this](float part) { Laser->SetStartWidth(part * _lineWidth); }));
}

void WeaponLaser::Update()
{
	if (!_isLaserEnabled)
		return;
	const Vector3 end = FindEnd();
	if (LaserEndPointObject)
		LaserEndPointObject->SetPosition(end);
	Laser->Points.resize(2);
	Laser->Points[0] = Object().Position();
	Laser->Points[1] = end;
}

Vector3 WeaponLaser::FindEnd() const
{
	if (_target)
		return _target();
	const Vector3 forward = Object().Forward();
	std::array<CastHit, 8> buffer;
	// Hits without the tag Player are passed over. A unit hit at 10 metres ends the line at 10.25,
	// and without one it ends at MaxDistance.
	for (const CastHit& hit : Physics::Current().CastRay(buffer, {Object().Position(), forward}, MaxDistance, _hitLayers))
		if (hit.Collider->Object().Tag().View() == "Player")
			return hit.Point + forward * 0.25f; // metres into the unit that it hits
	return Object().Position() + forward * MaxDistance;
}

} // namespace rooftop
