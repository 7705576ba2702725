/*
 * Looks up the portal missions of one scene and hands them out as pointers.
 */
#pragma once

#include <vector>

namespace rooftop {

struct PortalMissionDatabaseEntity;
struct SceneId;

class IPortalMissionDatabase
{
public:
	virtual ~IPortalMissionDatabase() = default;

	virtual std::vector<const PortalMissionDatabaseEntity*> Get(const SceneId& sceneId) const = 0;
};

} // namespace rooftop
