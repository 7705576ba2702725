/*
 * Lists the authored fields of target searches, picks the angle volume that a search uses, and
 * rejects contradictory target limits.
 */
#include "game/skills/SearchUnitConfig.h"

#include "base/Errors.h"
#include "game/units/IUnitCondition.h"

namespace rooftop {

DESCRIBE(TargetsSearchConfig, DistanceFactor, AngleFactor, ForwardType)
DESCRIBE(AngleScanVolumeConfig, AvailableDistance, HorizontalViewAngle, VerticalViewAngle, LookBehind)
DESCRIBE(AngleScanVolumePreset, VolumeConfig)
DESCRIBE(MeshScanVolumeConfig, Forward, Backward, Left, Right, AvailableDistance, EllipseSegments, CloseEllipse,
	FarEllipse)
DESCRIBE(SearchUnitConfig, MinTargetsCount, MaxTargetsCount, UnitConditions, UnitSearchConditions, TargetConditions,
	OnlyMovable, AllowObstaclesBetween, ObstaclesLayers, AllowUnitsInSearchArea, ScanMethod, MeshScanVolumeConfig,
	AngleScanVolumeConfig, AngleScanVolumePreset, CustomSearchConfig)

const AngleScanVolumeConfig* SearchUnitConfig::AngleVolume() const
{
	// The shared preset wins even if `ScanMethod` is `Mesh`, so it has to be looked at first.
	if (AngleScanVolumePreset)
		return &AngleScanVolumePreset->VolumeConfig;
	return ScanMethod == VolumeScanMethod::Angle ? &AngleScanVolumeConfig : nullptr;
}

void SearchUnitConfig::Check() const
{
	// A minimum of 1 with the default maximum of 0 throws; equal limits pass, also 0 and 0.
	if (MaxTargetsCount < MinTargetsCount)
		throw ConfigurationException("A search needs a MaxTargetsCount: where there are more, it fails.");
}

} // namespace rooftop
