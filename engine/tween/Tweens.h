#pragma once

#include "engine/tween/TweenState.h"

#include <memory>
#include <vector>

namespace rooftop {

// Runs the tweens of the context, in the order in which they were made.
class Tweens
{
public:
	static Tweens& Current();

	Tweens();
	~Tweens();
	Tweens(const Tweens&) = delete;

	void Add(std::shared_ptr<TweenState> tween);

	void CompleteAllOf(const AnyRef& target);
	void RewindAllOf(const AnyRef& target);

private:
	static bool IsRunning(const TweenState& tween);

	void Run();
	void Run(TweenState& tween, const Clock& clock);
	void ReleaseEnded();

	std::vector<std::shared_ptr<TweenState>> _running;
	std::vector<std::shared_ptr<TweenState>> _ended;
};

} // namespace rooftop
