#pragma once

#include "base/events/Event.h"
#include "engine/flow/Flow.h"
#include "game/analytics/EventData.h"

namespace rooftop {

enum class MissionState;
enum class MissionType;

// A mission that is being played, phase by phase.
class IMissionLoop : public Referable
{
public:
	virtual ~IMissionLoop() = default;

	Event<> OnComplete; // the mission is won or lost

	virtual MissionState State() const = 0;
	virtual float LevelStartTime() const = 0; // unscaled
	virtual rooftop::MissionType MissionType() const = 0;
	virtual std::vector<EventData> StagesInfo() const = 0;

	virtual Flow<> Prepare() = 0;
	virtual Flow<> Clear() = 0; // removes everything that the mission has made
	virtual void Play() = 0;
	virtual void Complete() = 0; // every phase counts as a success
	virtual void RestartTimer() = 0;
	virtual void CompleteWithoutPostBattleScreen() = 0; // only leaves the phase that is played; nobody is told of an end
	virtual void Reset() = 0; // so that it can be prepared again
};

} // namespace rooftop
