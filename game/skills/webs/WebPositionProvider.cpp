/*
 * Picks the place near the camera's aim that a web can zip to, and keeps that choice steady from
 * one search to the next. A search first brings the current place up to date, then judges what a
 * capsule cast hits and compares the offsets from the aim. If no hit gives a usable place, the
 * current one may stay locked while it is near the aim and in sight. The point, its handle and the
 * flag carry over between searches, so they have to change together. Swings are left to a search
 * of their own.
 */
#include "game/skills/webs/WebPositionProvider.h"

#include "engine/cameras/Camera.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/WebInteractionConfig.h"
#include "game/skills/webs/WebHandle.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"
#include "metagame/config/missions/ICarChaseMissionConfiguration.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(UnitWebInteractionConfig, UnitId, AvailableHandleTypes)
DESCRIBE(WebInteractionConfig, MinCastDistance, MaxCastDistance, IgnoreZipPointsDistance, CastSphereRadius,
	CastCapsuleHeight, CastCapsuleVerticalOffset, FixedPointCompensation, Tolerance, LockedDistance, CastLayerMask,
	EnvironmentLayerMask, SwingIdealWebLength, SwingMinimalWebLength, SwingIdealWebHorizontalAngle,
	SwingIdealWebVerticalAngle, SwingTolerantHandDistance, SwingRaysCount, UseMovementJoystickDirection,
	JoystickDirectionMaxAngle, AlwaysFindWallClosestPoint, WallDetectionSphereCastRadius, WallDetectionSphereCastDistance,
	IsIdealSwingingPointFallbackEnabled, AlwaysUseIdealSwingingPoint, DefaultUnitConfig, UnitConfigSet)

const UnitWebInteractionConfig& WebInteractionConfig::GetUnitConfig(rooftop::UnitId unitId) const
{
	// The first entry with the id counts; a unit without one gets the default.
	const auto* found = std::ranges::find(UnitConfigSet, unitId, &UnitWebInteractionConfig::UnitId);
	return found == UnitConfigSet.end() ? DefaultUnitConfig : *found;
}

// A point's distance from the line of aim, as seen from the line's start; infinite for a point behind it.
static float GetOffset(const Ray& aim, const Vector3& point)
{
	const float ahead = Dot(point - aim.Origin, aim.Direction);
	if (ahead <= 0)
		return point == aim.Origin ? 0 : std::numeric_limits<float>::max();
	return (point - aim.Origin - aim.Direction * ahead).Length();
}

void WebPositionProvider::SetConfigurationForUnit(const IUnit& unit)
{
	// The place is dropped as well, because the new unit may not be allowed that type of handle.
	_unitConfig = &_config.GetUnitConfig(unit.Stats().Preset().Id);
	_handle = nullptr;
	_hasZipPoint = false;
}

void WebPositionProvider::SearchPointForZipping(const IUnitBody& body)
{
	const Camera* camera = _cameras.MainCamera();
	if (!camera)
		return;
	const SceneObject& eye = camera->Object();
	const Vector3 look = eye.Forward(), up = eye.Up();
	// Starts the aim level with the hero, so that places between him and the camera don't count.
	// If he is 4 m ahead of the camera and MinCastDistance is 1, the aim starts 5 m ahead.
	const float depth = Dot(body.Position() - eye.Position(), look) + _config.MinCastDistance;
	const Ray aim{eye.Position() + look * depth, look};
	// Has to come before the choice, which measures the others against the current place's new
	// offset.
	const Candidate current = FollowCurrent(aim);

	std::array<CastHit, 8> buffer;
	const Vector3 middle = aim.Origin + up * _config.CastCapsuleVerticalOffset, half = up * (_config.CastCapsuleHeight / 2);
	// Cast as far as cars of missions may be; IsAvailable then cuts the other types off at
	// MaxCastDistance.
	const auto hits = Physics::Current().Cast(buffer, Volume::Capsule(middle - half, middle + half, _config.CastSphereRadius),
		look, _chases.MissionCarSearchDistance(), {_config.CastLayerMask});

	const Candidate best = Choose(hits, current, aim, body);
	// The winner can be the current place, whose line of sight hasn't been tested in this search.
	if (best.Handle && CanZipTo(best.Point, body))
	{
		_handle = best.Handle;
		_zipPoint = {best.Point, *best.Handle};
		_hasZipPoint = true;
	}
	else
		_hasZipPoint = IsLocked(current, aim, body);
	// `_handle` is set here: it was either stored just now or found to be present by IsLocked.
	if (_hasZipPoint)
		_isEnemyZipPoint = _handle->IsEnemy();
}

// The current place, where it is now. Without a handle if it is gone.
WebPositionProvider::Candidate WebPositionProvider::FollowCurrent(const Ray& aim)
{
	if (!_hasZipPoint || !_handle || !_handle->IsRunning())
		return {};
	// A fixed handle's place moves with its object; a place on another collider stays where it was
	// found.
	if (_handle->IsFixed())
		_zipPoint.Point = _handle->Position();
	const float offset = GetOffset(aim, _zipPoint.Point);
	return {_handle.Get(), _zipPoint.Point, offset + _handle->ExtraCompensation};
}

bool WebPositionProvider::IsLocked(const Candidate& current, const Ray& aim, const IUnitBody& body) const
{
	if (!current.Handle || current.Offset > _config.LockedDistance)
		return false;
	// A search distance of 60, a locked distance of 2 and a radius of 3 let go of the car beyond
	// 59 m.
	const bool isLostCar = current.Handle->Type() == WebHandleType::MissionCar && current.Handle->IsFixed()
		&& Distance(aim.Origin, current.Point) + current.Handle->Radius()
			> _chases.MissionCarSearchDistance() + _config.LockedDistance;
	return !isLostCar && CanZipTo(current.Point, body);
}

// The current place stays unless another is clearly better. Of several such places the last one wins.
WebPositionProvider::Candidate WebPositionProvider::Choose(
	std::span<const CastHit> hits, const Candidate& current, const Ray& aim, const IUnitBody& body) const
{
	// With a current offset of 2 and a tolerance of 0.5, another place at 1.4 wins. One at 1.7
	// doesn't, and the current place is taken instead, even if the cast missed it. With no usable
	// hit the result is empty, and IsLocked decides.
	Candidate best;
	for (const CastHit& hit : hits)
	{
		const Candidate found = Judge(hit, aim, body);
		if (!found.Handle)
			continue;
		if (!current.Handle || found.Handle == current.Handle)
		{
			if (found.Offset < best.Offset)
				best = found;
		}
		else if (found.Offset < current.Offset - _config.Tolerance)
			best = found;
		else if (current.Offset < best.Offset)
			best = current;
	}
	return best;
}

// Without a handle if no web gets there: a place behind a house mustn't hide one that can be seen.
WebPositionProvider::Candidate WebPositionProvider::Judge(const CastHit& hit, const Ray& aim, const IUnitBody& body) const
{
	auto* handle = hit.Collider->Object().Find<WebHandle>();
	if (!handle || !IsAvailable(*handle, hit.Distance))
		return {};
	// A distance of 0 says nothing about depth, so half the cast's radius stands for it: 0.5 m for
	// a radius of 1.
	const float depth = hit.Distance == 0 ? _config.CastSphereRadius / 2 : hit.Distance;
	const Vector3 point =
		handle->IsFixed() ? handle->Position() : handle->ClosestPoint(aim.Origin + aim.Direction * depth);
	// Measured along the aim, not straight to the point, so a place far aside but hardly ahead is
	// left out too.
	if (!handle->IsEnemy() && Dot(point - aim.Origin, aim.Direction) <= _config.IgnoreZipPointsDistance)
		return {};
	if (!CanZipTo(point, body))
		return {};
	// The offset may fall below zero, as with 0.3 and a compensation of 0.5; it is only compared,
	// so that does no harm.
	const float nearer = handle->IsFixed() ? _config.FixedPointCompensation : 0;
	return {handle, point, GetOffset(aim, point) - nearer + handle->ExtraCompensation};
}

bool WebPositionProvider::IsAvailable(const WebHandle& handle, float distance) const
{
	if (!handle.IsAvailableForZipping
		|| (distance > _config.MaxCastDistance && handle.Type() != WebHandleType::MissionCar))
		return false;
	// Until a unit has been set, handles of every type will do.
	return !_unitConfig || std::ranges::find(_unitConfig->AvailableHandleTypes, handle.Type())
		!= _unitConfig->AvailableHandleTypes.end();
}

std::optional<WebSwingPoint> WebPositionProvider::GetPointForSwinging(
	const IUnitBody& body, WebSwingHand preferredHand, Vector2 stick)
{
	const Camera* camera = _cameras.MainCamera();
	const Vector3 look = camera ? camera->Object().Forward() : body.Forward();
	return _swings.Find(body, look, preferredHand, stick);
}

bool WebPositionProvider::CanZipTo(const Vector3& point, const IUnitBody& body) const
{
	// Seen from the top of the body, so low obstacles in front of the hero don't block the web.
	const Vector3 head = body.Position() + Vector3::Up * body.Height();
	return !Physics::Current().CastLine(head, point, {_config.EnvironmentLayerMask});
}

} // namespace rooftop
