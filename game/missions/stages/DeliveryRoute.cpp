/*
 * Builds a delivery in two parts. The way to the start lies outside the timed phase, so its time
 * isn't counted; the points of the route go into the timed phase in the order of PathPoints.
 */
#include "game/missions/stages/DeliveryRoute.h"

#include "base/records/ContentReader.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/phases/CompleteTaskInTimePhase.h"

namespace rooftop {

DESCRIBE(DeliveryPointConfig, Point, Indicators, PhaseCompleteActions)

void DeliveryRoute::AddWayToStart(const IMissionInfo& mission, PhaseConfigs& phases) const
{
	if (IsStartPointDisabled)
		return;
	// A StartPoint in the content wins over the mission's own.
	auto& way = AddWayTo(StartPoint.IsMissingOrEmpty() ? mission.MissionStartPoint() : StartPoint, mission, phases);
	way.DetectDistance = DetectDistance;
	way.SpawnPointIndicators = SpawnPointIndicators;
	way.HideMissionIndicator = true;
}

void DeliveryRoute::AddRoute(const IMissionInfo& mission, PhaseConfigs& phases) const
{
	auto& route = AddPhase<CompleteTaskInTimePhaseConfig>(phases);
	// Otherwise Duration keeps the default of its phase.
	if (HasDeliveryTime)
		route.Duration = DeliveryTime;
	route.DisableProgressView = DisableProgressView;
	for (const DeliveryPointConfig& point : PathPoints)
	{
		auto& way = AddWayTo(point.Point, mission, route.Phases);
		way.DetectDistance = DetectDistance;
		way.SpawnPointIndicators = point.Indicators;
		way.ShowReachPointIndicator = true;
		// The point keeps its actions and the phase gets handles of its own, so the route can be
		// built again.
		for (const Owned<IPhaseAction>& action : point.PhaseCompleteActions)
			way.PhaseCompleteActions.Add(Owned<IPhaseAction>(action.Share()));
	}
}

void DeliveryRoute::Check(ContentReader& reader) const
{
	if (PathPoints.IsEmpty())
		reader.AddError(PathPoints, "A delivery needs PathPoints.");
	for (const DeliveryPointConfig& point : PathPoints)
		if (point.Point.IsMissingOrEmpty())
			reader.AddError(point, "Which Point is to be reached?");
	// A DeliveryTime of 0 is an error only if HasDeliveryTime is set, for otherwise it is never
	// used.
	if (HasDeliveryTime && DeliveryTime <= 0)
		reader.AddError(DeliveryTime, "Nobody can deliver anything in no time.");
}

} // namespace rooftop
