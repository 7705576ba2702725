#pragma once

#include "base/Ref.h"

#include <memory>
#include <optional>
#include <vector>

namespace rooftop {

class IMissionInfo;
class IMissionLoop;
enum class DazuCampStatus;
enum class EncounterStatus;
struct EventMissionId;
struct IMissionChainDatabaseEntry;
struct SpawnPointId;

// The mission that is there now; null if there is none. Each family has its own.
class IMissionInfoProvider
{
public:
	virtual ~IMissionInfoProvider() = default;
	virtual std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const = 0;
};

class ICampaignMissionInfoProvider : public IMissionInfoProvider {};
class ISideMissionInfoProvider : public IMissionInfoProvider {};
class IPortalMissionInfoProvider : public IMissionInfoProvider {};
class IDebugMissionInfoProvider : public IMissionInfoProvider {};

class IEncounterMissionInfoProvider : public IMissionInfoProvider
{
public:
	virtual std::optional<EncounterStatus> CurrentEncounterStatus() const = 0; // none without an encounter
};

class IDazuCampMissionInfoProvider : public IMissionInfoProvider
{
public:
	virtual std::optional<DazuCampStatus> CurrentCampStatus() const = 0; // none unless the player fights in one
};

// Events have a mission each.
class IEventMissionInfoProvider
{
public:
	virtual ~IEventMissionInfoProvider() = default;
	virtual std::vector<std::shared_ptr<const IMissionInfo>> MissionInfos() const = 0;
	virtual EventMissionId GetEventMissionIdByMissionInfo(const IMissionInfo& missionInfo) const = 0; // from `MissionInfos`
};

class IArenaMissionInfoProvider : public IMissionInfoProvider
{
public:
	virtual float CurrentMissionStartTime() const = 0; // unscaled; -1 while none is played
};

// The mission of the campaign or, if there is none, the side mission.
class ICurrentMissionInfoProvider : public IMissionInfoProvider {};

// The mission that matters most at some place, whatever its family.
class IClosestMissionInfoProvider
{
public:
	virtual ~IClosestMissionInfoProvider() = default;
	virtual std::shared_ptr<const IMissionInfo> Get() const = 0; // where the player is; missions of the campaign and side missions only if they are fights
	virtual std::shared_ptr<const IMissionInfo> Get(const SpawnPointId& point) const = 0;
};

// The mission that is being played now; null if there is none. Each family has its own.
class IMissionLoopProvider
{
public:
	virtual ~IMissionLoopProvider() = default;
	virtual Ref<IMissionLoop> CurrentMissionLoop() const = 0;
};

class ICampaignMissionLoopProvider : public IMissionLoopProvider {};
class ISideMissionLoopProvider : public IMissionLoopProvider {};
class IArenaMissionLoopProvider : public IMissionLoopProvider {};
class ICurrentMissionLoopProvider : public IMissionLoopProvider {};

// Where in its chain the current mission stands.
class ICurrentMissionDataProvider
{
public:
	virtual ~ICurrentMissionDataProvider() = default;
	virtual const IMissionChainDatabaseEntry* GetCurrentMissionData() const = 0;
	virtual int GetCurrentMissionIndex() const = 0; // counts from 1
};

} // namespace rooftop
