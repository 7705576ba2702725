#pragma once

#include "base/ids/SceneId.h"
#include "base/records/List.h"

namespace rooftop {

struct PortalMissionDatabaseEntity;

class IPortalMissionDatabase
{
public:
	virtual ~IPortalMissionDatabase() = default;

	virtual const List<std::shared_ptr<const PortalMissionDatabaseEntity>>& Get(SceneId sceneId) const = 0;
};

} // namespace rooftop
