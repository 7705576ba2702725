#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/ProgressionCounterId.h"
#include "base/ids/SpriteAssetId.h"

namespace rooftop {

// What screens show of a counter.
class IProgressionCounterInfo
{
public:
	virtual ~IProgressionCounterInfo() = default;

	virtual ProgressionCounterId Id() const = 0;
	virtual int Current() const = 0;
	virtual rooftop::SpriteAssetId SpriteAssetId() const = 0;
	virtual LocalizationId LocalizedLabelKey() const = 0;
	virtual const Text& MaxValue() const = 0;            // is shown, but limits nothing
	virtual bool IsDeferredExperienceDisplay() const = 0; // its experience is shown later
};

} // namespace rooftop
