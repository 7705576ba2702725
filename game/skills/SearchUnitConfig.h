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
	Curve AngleFactor; // over the angle: 0 is straight ahead, 1 straight behind
	ForwardVectorType ForwardType = ForwardVectorType::BodyForward;

	DESCRIBED(TargetsSearchConfig)
};

enum class VolumeScanMethod
{
	Mesh = 0,
	Angle = 1,
};
ENUM(VolumeScanMethod, Mesh, Angle)

// A cone without its tip, described by angles: degrees to either side.
struct AngleScanVolumeConfig
{
	Vector2 AvailableDistance; // from and to
	float HorizontalViewAngle = 0;
	float VerticalViewAngle = 0;
	bool LookBehind = false;

	DESCRIBED(AngleScanVolumeConfig)
};

// A volume that several searches share.
struct AngleScanVolumePreset
{
	AngleScanVolumeConfig VolumeConfig;

	DESCRIBED(AngleScanVolumePreset)
};

// A cone without its tip, described by the radii of its two ends. It may look to several sides at once.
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

// How somebody looks for his enemies. The best come first, and those whom a wall hides aren't found.
struct SearchUnitConfig
{
	int MinTargetsCount = 0;               // 0: the skill also works without a target
	int MaxTargetsCount = 0;               // where there are more, the search fails
	Owned<IUnitCondition> UnitConditions;  // what the searcher must be like to search at all
	Owned<IUnitCondition> UnitSearchConditions; // what the searcher must be like to find anybody
	Owned<IUnitCondition> TargetConditions;
	bool OnlyMovable = false;              // leaves out who is bolted to the ground: for webs, pulling, lifting and throwing
	bool AllowObstaclesBetween = false;
	std::optional<LayerMask> ObstaclesLayers; // what hides a target, if not the usual layers
	bool AllowUnitsInSearchArea = true;    // if false, anybody in the area forbids the skill
	VolumeScanMethod ScanMethod = VolumeScanMethod::Mesh;
	rooftop::MeshScanVolumeConfig MeshScanVolumeConfig;
	rooftop::AngleScanVolumeConfig AngleScanVolumeConfig;
	std::shared_ptr<const rooftop::AngleScanVolumePreset> AngleScanVolumePreset; // replaces the volume and the method above
	std::shared_ptr<const TargetsSearchConfig> CustomSearchConfig; // replaces the game's own ranking

	const rooftop::AngleScanVolumeConfig* AngleVolume() const; // null if the search goes by its mesh

	void Check() const; // throws if any number of targets is too many

	DESCRIBED(SearchUnitConfig)
};

} // namespace rooftop
