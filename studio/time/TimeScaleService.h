#pragma once

#include "base/events/Property.h"
#include "studio/time/IPauseService.h"

#include <vector>

namespace rooftop {

class SlowMotion;

// Owns how fast time goes, which nobody else sets: whoever wants it slower holds a `SlowMotion`, whoever wants it to stand
// still asks for a pause. The slowest wish counts, and each takes back only his own.
class TimeScaleService final : public IPauseService
{
public:
	static TimeScaleService& Current();

	void RequestPause(const TypeKey& requester) override;
	void ReleasePauseRequest(const TypeKey& requester) override;
	void SetScreenCovered(bool isCovered) override;

	const Property<bool>& IsPaused() const { return _isPaused; }

private:
	friend class SlowMotion;

	void Follow(const SlowMotion& slowMotion); // which has changed
	void Update();

	std::vector<const SlowMotion*> _slowMotions;
	std::vector<const TypeKey*> _pauseRequesters;
	bool _isScreenCovered = false;
	Property<bool> _isPaused;
};

} // namespace rooftop
