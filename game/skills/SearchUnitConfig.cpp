#include "game/skills/SearchUnitConfig.h"

#include "base/Errors.h"
#include "game/units/IUnitCondition.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(TargetsSearchConfig, DistanceFactor, AngleFactor, ForwardType)
DESCRIBE(AngleScanVolumeConfig, AvailableDistance, HorizontalViewAngle, VerticalViewAngle, LookBehind)
DESCRIBE(MeshScanVolumeConfig, Forward, Backward, Left, Right, AvailableDistance, EllipseSegments, CloseEllipse,
	FarEllipse)
DESCRIBE(SearchUnitConfig, MinTargetsCount, MaxTargetsCount, UnitConditions, UnitSearchConditions, TargetConditions,
	AllowObstaclesBetween, ObstaclesLayers, AllowUnitsInSearchArea, ScanMethod, MeshScanVolumeConfig,
	AngleScanVolumeConfig, CustomSearchConfig)

static void Require(bool holds, const char* message)
{
	if (!holds)
		throw ConfigurationException(message);
}

void SearchUnitConfig::Check() const
{
	Require(MaxTargetsCount >= std::max(MinTargetsCount, AllowUnitsInSearchArea ? 1 : 0),
		"A search needs a MaxTargetsCount: where there are more, it fails.");
	if (ScanMethod == VolumeScanMethod::Angle)
	{
		Require(AngleScanVolumeConfig.AvailableDistance.y > 0, "A search by angles needs an AvailableDistance above 0.");
		return;
	}
	const auto& [forward, backward, left, right, distance, segments, close, far] = MeshScanVolumeConfig;
	Require(distance.x < distance.y, "The AvailableDistance of a search's volume must grow.");
	Require(segments >= 3, "The ellipses of a search's volume need three segments.");
	Require(close.x > 0 && close.y > 0 && far.x > 0 && far.y > 0, "The ellipses of a search's volume need radii above 0.");
}

} // namespace rooftop
