#pragma once

#include "metagame/contents/Contents.h"

namespace rooftop {

// The enemies' camps in the city.
class IDazuCampMissionProgressService
{
public:
	virtual ~IDazuCampMissionProgressService() = default;

	virtual const List<int>& CompletedMissions() const = 0; // the camps' indexes
	virtual void CompleteMission(int missionIndex, const Contents& reward) = 0;
	virtual void RestoreAllMissions() = 0;
};

} // namespace rooftop
