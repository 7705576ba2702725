#pragma once

#include "base/ids/MissionChainId.h"
#include "base/ids/SceneId.h"
#include "engine/flow/Flow.h"

namespace rooftop {

struct IMissionChainDatabaseEntry;

// The chains of missions that the player chooses from while the campaign rests.
class ISideMissionDatabase
{
public:
	virtual ~ISideMissionDatabase() = default;

	virtual const SceneId& DefaultScene() const = 0; // where they are played
	virtual const IMissionChainDatabaseEntry* FindChain(const MissionChainId& chainId) const = 0;
};

class ISideMissionService
{
public:
	virtual ~ISideMissionService() = default;

	virtual Flow<> StartMission(MissionChainId chainId) = 0; // the next one of this chain
	virtual Flow<> DestroyCurrentMission() = 0;
};

class ISideMissionDataProvider
{
public:
	virtual ~ISideMissionDataProvider() = default;

	virtual const IMissionChainDatabaseEntry* CurrentChain() const = 0; // null without a mission
	virtual int CurrentMissionIndex() const = 0;                        // from 0
};

} // namespace rooftop
