/*
 * Moves a side-view camera so that its target stays within zones of the screen. Each frame it
 * first advances the change between the layouts with and without enemies, then turns the zones of
 * that layout into world rectangles at the target's depth, and then moves by how far the target
 * lies outside them. The first frame after a start or a new target jumps instead of gliding.
 * Offsets and borders are chosen by the picture's aspect ratio when the component is enabled.
 */
#include "game/camera/sideview/CameraFollow.h"

#include "base/container/Container.h"
#include "base/maths/Maths.h"
#include "engine/animation/HumanBone.h"
#include "engine/cameras/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/core/GameTime.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"

#include <algorithm>
#include <utility>

namespace rooftop {

DESCRIBE_DERIVED(CameraFollow, Component, StabilizeHorizontalScaleDuration, HorizontalScaleFactor, (Cam, Optional),
	(Target, Optional), TargetVerticalOffset, Settings, SwitchFollowStateDuration, EmptyZoneSettings, EnemyZoneSettings,
	CameraSideOffset, FollowZAxis, DampX, DampY, DampZ, DampXHard, DampYHard)

namespace {

// From one edge of a zone to the other.
struct Span
{
	float Min;
	float Max;

	bool Has(float value) const { return value >= Min && value <= Max; }
	float NearerEdge(float value) const { return std::abs(value - Min) < std::abs(value - Max) ? Min : Max; }
	// The signed way from the nearer edge: in a zone from 2 to 6, a value of 7 gives 1 and a value
	// of 1 gives -1. Inside the zone it isn't 0, so Follow asks Has first.
	float WayTo(float value) const { return value - NearerEdge(value); }
};

Span Across(const Rect& zone) { return {zone.x, zone.x + zone.width}; }
Span Upwards(const Rect& zone) { return {zone.y, zone.y + zone.height}; }

float Advance(float part, float seconds, float duration)
{
	// A duration of 0 ends the change at once and avoids a division by zero. Otherwise half a
	// second of 2 adds 0.25.
	return duration > 0 ? std::min(1.0f, part + seconds / duration) : 1;
}

} // namespace

void CameraFollow::Construct(const IActiveEnemyProvider& activeEnemyProvider, const ICameraManager& cameraManager)
{
	_activeEnemyProvider = &activeEnemyProvider;
	_cameraManager = &cameraManager;
}

void CameraFollow::WhenEnabled()
{
	// Needs Construct to have run if Cam isn't set, since View then asks the camera manager.
	// Without a view the offsets stay as they were, and a later change of the picture's size isn't
	// noticed until the next enabling.
	if (const Camera* view = View())
		_offsets = Settings.GetOffsetSettings(view->PictureSize().x / view->PictureSize().y);
}

void CameraFollow::SetUnitTarget(const IUnit& unit)
{
	// Comes before Depth(), which reads the target's position if FollowZAxis is set.
	Target = unit.Skin().GetBone(HumanBone::Chest);
	Vector3 position = Object().Position();
	position.z = Depth();
	Object().SetPosition(position);
	// Cuts short a change of layout, so that the jump in the next Update uses the finished zones.
	_layoutPart = 1;
	_firstFrameActive = true;
}

void CameraFollow::Update()
{
	const Camera* view = Target ? View() : nullptr;
	if (!view)
		return;
	const float seconds = FrameTime();
	// Must come before FindZones, which blends the zones by the _layoutPart that this advances.
	TrySetFollowState(seconds);
	const Zones zones = FindZones(*view);
	_areaBounds = zones.Area;
	// The exchange clears the flag, so there is one jump and then Follow takes over. Frames
	// without a target or view return earlier and leave the jump pending.
	if (std::exchange(_firstFrameActive, false))
		JumpToTarget(zones);
	else
		Follow(zones, seconds);
}

// --- What it sees

const Camera* CameraFollow::View()
{
	// Asks again whenever the reference is empty, so a camera that vanished is replaced by the
	// current main one.
	if (!Cam)
		Cam = _cameraManager->MainCamera();
	return Cam.Get();
}

CameraFollow::Zones CameraFollow::FindZones(const Camera& view) const
{
	const CameraFollowSettings zones = ZoneSettings();
	const Vector2 place = {zones.ScreenX, zones.ScreenY};
	// The whole screen, centred, and then narrowed on both sides: with an offset of 2, an area
	// from 0 to 20 becomes 2 to 18.
	Rect area = ZoneOf(view, Vector2::One, {0.5f, 0.5f});
	area.x += CameraSideOffset;
	area.width -= 2 * CameraSideOffset;
	return {area, ZoneOf(view, {zones.DeadZoneWidth, zones.DeadZoneHeight}, place),
		ZoneOf(view, {zones.SoftZoneWidth, zones.SoftZoneHeight}, place)};
}

// Turns a zone in parts of the screen into one in the world, at the target's depth.
Rect CameraFollow::ZoneOf(const Camera& view, Vector2 size, Vector2 place) const
{
	const Vector2 screen = view.PictureSize();
	const float depth = std::abs(Object().Position().z - Target->Position().z);
	// The place is mirrored about the middle of the screen: a size of 0.2 at 0.6 spans 0.3 to 0.5.
	// Parts beyond the screen's edge are cut off by the clamp.
	const auto corner = [&](float side) {
		const float x = 0.5f + side * size.x / 2 - (place.x - 0.5f);
		const float y = 0.5f + side * size.y / 2 - (place.y - 0.5f);
		return view.ScreenToWorld({Clamp01(x) * screen.x, Clamp01(y) * screen.y, depth});
	};
	const Vector3 lower = corner(-1);
	const Vector3 upper = corner(1);
	// The camera faces negative z, so the left corner on the screen can have the larger x in the
	// world. Taking the minimum and the absolute size keeps Min below Max, as Span needs.
	return {std::min(lower.x, upper.x), std::min(lower.y, upper.y), std::abs(upper.x - lower.x),
		std::abs(upper.y - lower.y)};
}

Vector3 CameraFollow::MiddlePosition() const
{
	const Vector3 target = Target ? Target->Position() : Vector3::Zero;
	return {target.x, target.y - _offsets.HeightOffset, target.z + _offsets.Depth + Zoom};
}

// --- Enemies

CameraFollowSettings CameraFollow::ZoneSettings() const
{
	// At 0 the old layout still holds and at 1 the new one does. A part of 0.25 after enemies
	// appeared is a quarter of the way from the empty zones to the enemy zones.
	return _isEnemySpawned ? Lerp(EmptyZoneSettings, EnemyZoneSettings, _layoutPart)
						   : Lerp(EnemyZoneSettings, EmptyZoneSettings, _layoutPart);
}

// A change of layout ends before the next one begins.
void CameraFollow::TrySetFollowState(float seconds)
{
	const bool isEnemySpawned = !_activeEnemyProvider->ActiveEnemy().IsEmpty();
	// While a change runs, _isEnemySpawned isn't updated, so enemies who come or go meanwhile are
	// noticed once the part has reached 1. The flag flips in the same frame as the part drops to
	// 0, which keeps the zones from jumping.
	if (_layoutPart < 1)
		_layoutPart = Advance(_layoutPart, seconds, SwitchFollowStateDuration);
	else if (std::exchange(_isEnemySpawned, isEnemySpawned) != isEnemySpawned)
		_layoutPart = 0;
}

void CameraFollow::CountEnemies()
{
	const int count = _activeEnemyProvider->ActiveEnemy().Count();
	// Follow calls this only while the target is between the dead and the soft zone, so a change
	// of the count is noticed then and not before.
	if (std::exchange(_enemyInView, count) == count)
		return;
	_isStabilizing = true;
	_stabilizeValue = 0;
}

// Half-way between the target and the middle of his enemies.
float CameraFollow::FocusOnFight(float x) const
{
	float sum = 0;
	int count = 0;
	// With the target at 2 and enemies at 6 and 10, their mean is 8 and the focus 5. Empty
	// references are skipped, and without enemies, or when zoomed to the player, the target's own
	// x is used.
	for (const Ref<IEnemyController>& enemy : _activeEnemyProvider->ActiveEnemy())
		if (enemy)
		{
			sum += enemy->Unit().Body().Position().x;
			++count;
		}
	return count == 0 || ZoomToPlayer ? x : (sum / static_cast<float>(count) + x) / 2;
}

// --- How it moves

void CameraFollow::JumpToTarget(const Zones& zones)
{
	// Shifts sideways by the layout's place on the screen: an area 20 wide and a ScreenX of 0.6
	// put the camera 2 units below the target's x.
	const float x = Target->Position().x - zones.Area.width * (ZoneSettings().ScreenX - 0.5f);
	Object().SetPosition({x, Object().Position().y + Upwards(zones.Dead).WayTo(Height()), Depth()});
}

void CameraFollow::Follow(const Zones& zones, float seconds)
{
	// The zones were worked out for this position, so the vertical borders below are measured from
	// it and not from the position already moved.
	const Vector3 now = Object().Position();
	Vector3 position = now;
	if (_isStabilizing)
		_stabilizeValue = Advance(_stabilizeValue, seconds, StabilizeHorizontalScaleDuration);

	const float x = Target->Position().x;
	// Outside the soft zone the target alone counts, not the fight, so enemies can't pull the
	// camera off him. The clamp stops a long frame from overshooting: at 10 a second, any frame of
	// 0.1 seconds or more goes the whole way.
	if (!Across(zones.Soft).Has(x))
		position.x += Clamp01(DampXHard * seconds) * Across(zones.Soft).WayTo(x);
	else if (!Across(zones.Dead).Has(x))
	{
		CountEnemies();
		// With the defaults the speed falls from 3 to 0.9 in the 2 seconds after the number of
		// enemies changed, and is 1.95 half-way. It stays at 0.9 until the number changes again.
		const float speed = DampX * Lerp(1, HorizontalScaleFactor, _stabilizeValue);
		position.x += Clamp01(speed * seconds) * Across(zones.Dead).WayTo(FocusOnFight(x));
	}

	// The height offset is subtracted in MiddlePosition and added back in Height, so this is the
	// target's y plus TargetVerticalOffset.
	const float y = Height();
	if (!Upwards(zones.Soft).Has(y))
		position.y += Clamp01(DampYHard * seconds) * Upwards(zones.Soft).WayTo(y);
	else if (!Upwards(zones.Dead).Has(y))
		position.y += Clamp01(DampY * seconds) * Upwards(zones.Dead).WayTo(y);

	// If the picture is higher than the space between the borders, the lower border counts.
	const Span area = Upwards(zones.Area);
	// The distance from the camera to the picture's edge is taken from each border. At a y of 3
	// with the area from -1 to 8, borders of 0 and 10 allow a y from 4 to 5.
	position.y = std::max(std::min(position.y, _offsets.VerticalBorders.y + now.y - area.Max),
		_offsets.VerticalBorders.x + now.y - area.Min);

	// Only a followed depth is approached smoothly; the fixed one is set outright each frame.
	position.z = FollowZAxis ? now.z + Clamp01(DampZ * seconds) * (Depth() - now.z) : _offsets.Depth;
	Object().Place(position, Quaternion{0, 180, _offsets.ViewAngle, 0}.Normalized());
}

} // namespace rooftop
