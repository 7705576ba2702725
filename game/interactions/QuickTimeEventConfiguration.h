#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Vector2.h"
#include "base/records/Describe.h"
#include "ui/battle/vignettes/VignetteBlinkConfig.h"

#include <memory>

// A quick-time event as its author wrote it.
namespace rooftop {

class Container;
class IQuickTimeEventStep;

// There is one class for each kind of step.
struct IQuickTimeEventStepConfiguration : Polymorphic
{
	// A new step of this kind, which lives no longer than this.
	virtual std::shared_ptr<IQuickTimeEventStep> CreateStep(Container& services) const = 0;

	DESCRIBED(IQuickTimeEventStepConfiguration)
};

struct QuickTimeEventConfiguration
{
	List<Owned<IQuickTimeEventStepConfiguration>> Steps = Empty;

	DESCRIBED(QuickTimeEventConfiguration)
};

// What buttons have in common. A button must be full in time, or the whole event has failed. Speeds are parts of a full
// button for each second of real time.
struct QteAnyButtonStepConfiguration : IQuickTimeEventStepConfiguration
{
	SpriteAssetId Icon;
	Vector2 ScreenSpacePosition; // on the canvas, from its middle
	float MaxDuration = 0;       // seconds
	float DecaySpeed = 0;
	float HideDelay = 0;         // seconds, when it is over
	float HideDuration = 0;

	DESCRIBED(QteAnyButtonStepConfiguration)
};

// A button that must be tapped again and again.
struct QteButtonStepConfiguration : QteAnyButtonStepConfiguration
{
	float OneTapFillAmount = 0;
	bool DisableFailAnimation = false; // if true, a failed button looks as if it had succeeded

	std::shared_ptr<IQuickTimeEventStep> CreateStep(Container& services) const override;

	DESCRIBED(QteButtonStepConfiguration)
};

// A button that must be held. It only empties while it isn't held. Without a duration there is time for ever.
struct QteHoldButtonStepConfiguration : QteAnyButtonStepConfiguration
{
	float IncreaseSpeed = 0;
	bool IgnoreComplete = false; // it goes on when it is full, until somebody stops it

	std::shared_ptr<IQuickTimeEventStep> CreateStep(Container& services) const override;

	DESCRIBED(QteHoldButtonStepConfiguration)
};

// Steps that run all at once. Each must succeed.
struct QteParallelStepsConfiguration : IQuickTimeEventStepConfiguration
{
	List<Owned<IQuickTimeEventStepConfiguration>> ParallelSteps = Empty;

	std::shared_ptr<IQuickTimeEventStep> CreateStep(Container& services) const override;

	DESCRIBED(QteParallelStepsConfiguration)
};

// The edge of the screen flashes.
struct QteShowVignetteStepConfig : IQuickTimeEventStepConfiguration
{
	VignetteBlinkConfig BlinkConfig;

	std::shared_ptr<IQuickTimeEventStep> CreateStep(Container& services) const override;

	DESCRIBED(QteShowVignetteStepConfig)
};

struct QteWaitStepConfiguration : IQuickTimeEventStepConfiguration
{
	float Duration = 0; // seconds

	std::shared_ptr<IQuickTimeEventStep> CreateStep(Container& services) const override;

	DESCRIBED(QteWaitStepConfiguration)
};

} // namespace rooftop
