#pragma once

#include <memory>

namespace rooftop {

class IGameMetricWriter;
class IMissionInfo;
class IMissionLoop;
class IPhaseFactory;
class ISpawnPointsProvider;

// Makes what is played out of a placed mission.
class MissionLoopFactory
{
public:
	MissionLoopFactory(IPhaseFactory& phases, IGameMetricWriter& metrics, const ISpawnPointsProvider& points)
		: _phases(phases), _metrics(metrics), _points(points) {}

	// The loop still has to be prepared. Its owner gives it to `FrameLoop::Discard`.
	std::shared_ptr<IMissionLoop> Create(const IMissionInfo& mission) const;

private:
	IPhaseFactory& _phases;
	IGameMetricWriter& _metrics;
	const ISpawnPointsProvider& _points;
};

} // namespace rooftop
