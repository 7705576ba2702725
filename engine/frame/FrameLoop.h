#pragma once

#include "base/Ref.h"
#include "engine/frame/Clock.h"
#include "engine/frame/FramePhase.h"

#include <array>
#include <deque>
#include <functional>
#include <memory>
#include <vector>

namespace rooftop {

class FrameLoop
{
public:
	// The context's loop. Everything that runs by itself runs on it.
	static FrameLoop& Current();

	FrameLoop() = default;
	FrameLoop(const FrameLoop&) = delete;
	~FrameLoop();

	// Runs `step` in that phase of every frame, after the steps that were added before it. An exception that
	// escapes from it is logged, and the frame goes on. A step may add others.
	void Add(FramePhase phase, std::function<void()> step);

	// Runs one frame that lasted this long in real seconds. On a phone, the caller cuts short the long one after a break.
	void RunFrame(float seconds);

	// The thing counts as gone at once. Its memory goes at the end of the frame, after everything that may
	// still look at it and in the order of discarding. What must outlive it is discarded by its destructor.
	template<class T>
	void Discard(std::unique_ptr<T> thing)
	{
		if (!thing)
			return;
		if constexpr (std::is_base_of_v<Referable, T>)
			thing->MarkGone();
		else if constexpr (std::is_polymorphic_v<T>)
			if (auto* referable = dynamic_cast<Referable*>(thing.get()))
				referable->MarkGone();
		_discarded.emplace_back(thing.release(), [](void* discarded) { delete static_cast<T*>(discarded); });
	}

	// Discards a thing that the container made. Its one owner gives it away.
	template<class T>
	void Discard(std::shared_ptr<T> thing)
	{
		if (!thing)
			return;
		thing->MarkGone();
		_discarded.emplace_back(new std::shared_ptr<T>(std::move(thing)),
			[](void* discarded) { delete static_cast<std::shared_ptr<T>*>(discarded); });
	}

	// The next physics step comes a whole step's time from now: what begins here goes the same way each time.
	void BeginPhysicsAnew() { _physicsTimeLeft = 0; }

	// Frees all that was discarded, as every frame does in the end.
	void FreeDiscarded();

	Clock& Time() { return _clock; }

private:
	using Discarded = std::unique_ptr<void, void (*)(void*)>;

	void RunPhysicsSteps();
	void Run(FramePhase first, FramePhase end);
	static void Run(const std::function<void()>& step);

	Clock _clock;
	double _physicsTimeLeft = 0; // scaled time that no physics step has covered yet
	std::array<std::deque<std::function<void()>>, static_cast<std::size_t>(FramePhase::Count)> _steps;
	std::vector<Discarded> _discarded;
};

} // namespace rooftop
