/*
 * Gathers pause requests and slow motions and sets the game's clock to the lowest scale that they
 * ask for. Requesters are told apart by the address of their type key, slow motions by their own
 * address.
 */
#include "studio/time/TimeScaleService.h"

#include "base/Context.h"
#include "engine/frame/FrameLoop.h"
#include "studio/time/SlowMotion.h"

#include <algorithm>

namespace rooftop {

TimeScaleService& TimeScaleService::Current() { return Context::Current().Get<TimeScaleService>(); }

void TimeScaleService::RequestPause(const TypeKey& requester)
{
	// A repeated request adds no entry, so a single release takes it back.
	if (!std::ranges::count(_pauseRequesters, &requester))
		_pauseRequesters.push_back(&requester);
	Update();
}

void TimeScaleService::ReleasePauseRequest(const TypeKey& requester)
{
	if (std::erase(_pauseRequesters, &requester) > 0)
		Update();
}

void TimeScaleService::SetScreenCovered(bool isCovered)
{
	_isScreenCovered = isCovered;
	Update();
}

void TimeScaleService::Follow(const SlowMotion& slowMotion)
{
	// Erasing first keeps one entry for each slow motion. Back at 1 it leaves the list, on which
	// its destructor relies to leave no dangling pointer.
	std::erase(_slowMotions, &slowMotion);
	if (slowMotion.TimeScale() < 1)
		_slowMotions.push_back(&slowMotion);
	Update();
}

void TimeScaleService::Update()
{
	const bool isPaused = !_pauseRequesters.empty() && !_isScreenCovered;
	float timeScale = isPaused ? 0 : 1;
	for (const SlowMotion* each : _slowMotions)
		timeScale = std::min(timeScale, each->TimeScale());
	FrameLoop::Current().Time().SetTimeScale(timeScale);
	_isPaused.Set(isPaused);
}

} // namespace rooftop
