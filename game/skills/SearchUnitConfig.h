#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Vector2.h"
#include "base/records/Describe.h"
#include "engine/scene/LayerMask.h"

namespace rooftop {

class IUnitCondition;

// Which way a search looks.
enum class ForwardVectorType
{
	BodyForward = 0,
	Input = 1,
	CameraForward = 2,
	InputThenCameraForward = 3,
};
ENUM(ForwardVectorType, BodyForward, Input, CameraForward, InputThenCameraForward)

// Who comes first among those that are found: near ones, and ones ahead.
struct TargetsSearchConfig
{
	float DistanceFactor = 0;
	Curve AngleFactor; // from straight ahead, 0, to straight behind, 1
	ForwardVectorType ForwardType = ForwardVectorType::BodyForward;

	DESCRIBED(TargetsSearchConfig)
};

enum class VolumeScanMethod
{
	Mesh = 0,
	Angle = 1,
};
ENUM(VolumeScanMethod, Mesh, Angle)

// A cone cut off in front, by angles in degrees.
struct AngleScanVolumeConfig
{
	Vector2 AvailableDistance; // from and to
	float HorizontalViewAngle = 0;
	float VerticalViewAngle = 0;
	bool LookBehind = false;

	DESCRIBED(AngleScanVolumeConfig)
};

// The same by the radii of its two ends, to several sides at once.
struct MeshScanVolumeConfig
{
	bool Forward = true;
	bool Backward = false;
	bool Left = false;
	bool Right = false;
	Vector2 AvailableDistance; // from and to
	int EllipseSegments = 8;
	Vector2 CloseEllipse = Vector2::One;
	Vector2 FarEllipse = Vector2::One;

	DESCRIBED(MeshScanVolumeConfig)
};

// How somebody looks for units: among his enemies, in front of walls, the best first.
struct SearchUnitConfig
{
	int MinTargetsCount = 0;               // 0: he does without
	int MaxTargetsCount = 0;               // with more of them the search fails
	Owned<IUnitCondition> UnitConditions;  // for himself, or else he can't search; without one he can
	Owned<IUnitCondition> UnitSearchConditions; // for himself too, or else he finds nobody
	Owned<IUnitCondition> TargetConditions;
	bool AllowObstaclesBetween = false;
	std::optional<LayerMask> ObstaclesLayers; // instead of the usual ones
	bool AllowUnitsInSearchArea = true;    // or else whoever is there forbids the skill
	VolumeScanMethod ScanMethod = VolumeScanMethod::Mesh;
	rooftop::MeshScanVolumeConfig MeshScanVolumeConfig;
	rooftop::AngleScanVolumeConfig AngleScanVolumeConfig;
	std::shared_ptr<const TargetsSearchConfig> CustomSearchConfig; // instead of the game's

	void Check() const; // whether the volume is one

	DESCRIBED(SearchUnitConfig)
};

} // namespace rooftop
