#include "game/skills/SearchUnitConfig.h"

#include "game/units/IUnitCondition.h"

namespace rooftop {

DESCRIBE(TargetsSearchConfig, DistanceFactor, AngleFactor, ForwardType)
DESCRIBE(AngleScanVolumeConfig, AvailableDistance, HorizontalViewAngle, VerticalViewAngle, LookBehind)
DESCRIBE(MeshScanVolumeConfig, Forward, Backward, Left, Right, AvailableDistance, EllipseSegments, CloseEllipse,
	FarEllipse)
DESCRIBE(SearchUnitConfig, MinTargetsCount, MaxTargetsCount, UnitConditions, UnitSearchConditions, TargetConditions,
	AllowObstaclesBetween, ObstaclesLayers, AllowUnitsInSearchArea, ScanMethod, MeshScanVolumeConfig,
	AngleScanVolumeConfig, CustomSearchConfig)

} // namespace rooftop
