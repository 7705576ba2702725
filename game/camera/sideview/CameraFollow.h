#pragma once

#include "base/maths/Rect.h"
#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"
#include "game/camera/sideview/CameraFollowSettings.h"

namespace rooftop {

class Camera;
class IActiveEnemyProvider;
class ICameraManager;
class IUnit;
class SceneObject;

// A camera for fights that are seen from the side. It looks along the world's negative z, keeps its target within two zones
// of the screen, and moves towards the middle between him and his enemies.
//
// It places its own object, so it needs a camera of its own: a `CameraBlender` would take that away again.
class CameraFollow final : public Component
{
public:
	float StabilizeHorizontalScaleDuration = 2; // seconds in which it slows down after enemies came or went
	float HorizontalScaleFactor = 0.3f;         // to this part of its speed
	Ref<Camera> Cam;                            // by default the one that the player looks through
	Ref<SceneObject> Target;
	float TargetVerticalOffset = 0.5f; // it looks so much above the target
	ScreenResolutionSettings Settings;
	float SwitchFollowStateDuration = 1; // seconds from one layout to the other
	CameraFollowSettings EmptyZoneSettings;
	CameraFollowSettings EnemyZoneSettings; // while there are enemies
	float CameraSideOffset = 0;             // units at either side that don't count as seen
	bool FollowZAxis = false;               // or else it stays at the depth of its settings
	float DampX = 3;                        // the share of the way that it moves in a second
	float DampY = 2;
	float DampZ = 3;
	float DampXHard = 10; // outside the soft zone
	float DampYHard = 10;

	// Set by a zoom: how much farther away the camera is, and whether it shows nobody but the target.
	float Zoom = 0;
	bool ZoomToPlayer = false;

	void SetUnitTarget(const IUnit& unit); // and goes there at once

	CameraFollowSettings ZoneSettings() const; // the zones in use
	const Rect& AreaBounds() const { return _areaBounds; } // the part of the world that is seen at the target's depth

	void Construct(const IActiveEnemyProvider& activeEnemyProvider, const ICameraManager& cameraManager);
	void WhenEnabled() override;
	void WhenStarted() override { _firstFrameActive = true; }
	void Update() override;

	DESCRIBED(CameraFollow)

private:
	struct Zones
	{
		Rect Area; // see `AreaBounds`
		Rect Dead;
		Rect Soft;
	};

	const Camera* View();
	Zones FindZones(const Camera& view) const;
	Rect ZoneOf(const Camera& view, Vector2 size, Vector2 place) const;
	Vector3 MiddlePosition() const;
	float Height() const { return MiddlePosition().y + _offsets.HeightOffset + TargetVerticalOffset; }
	float Depth() const { return FollowZAxis ? MiddlePosition().z : _offsets.Depth; }

	void TrySetFollowState(float seconds);
	void CountEnemies();
	float FocusOnFight(float x) const;
	void JumpToTarget(const Zones& zones);
	void Follow(const Zones& zones, float seconds);

	const IActiveEnemyProvider* _activeEnemyProvider = nullptr;
	const ICameraManager* _cameraManager = nullptr;
	CameraOffsetSettings _offsets;
	Rect _areaBounds;
	bool _firstFrameActive = false;
	bool _isEnemySpawned = false; // whether the layout for enemies is in use, or coming
	float _layoutPart = 1;        // how far the change of layout is, from 0 to 1
	int _enemyInView = 0;
	bool _isStabilizing = false; // the number of enemies in view has changed
	float _stabilizeValue = 0;   // how much it has slowed down since, from 0 to 1
};

} // namespace rooftop
