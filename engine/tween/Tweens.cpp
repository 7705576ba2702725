#include "engine/tween/Tweens.h"

#include "base/Context.h"
#include "base/Log.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

Tweens& Tweens::Current() { return Context::Current().Get<Tweens>(); }

Tweens::Tweens()
{
	FrameLoop::Current().Add(FramePhase::Tweens, [this] { Run(); });
}

Tweens::~Tweens()
{
	for (const auto& tween : _running)
		tween->Release();
}

void Tweens::Add(std::shared_ptr<TweenState> tween) { _running.push_back(std::move(tween)); }

void Tweens::CompleteAllOf(const AnyRef& target)
{
	const std::size_t count = _running.size();
	for (std::size_t i = 0; i < count; ++i)
		if (IsRunning(*_running[i]) && _running[i]->IsOf(target))
			_running[i]->Complete();

	// Tweens of the same thing that were started by callbacks just now end too.
	const std::size_t countWithNew = _running.size();
	for (std::size_t i = count; i < countWithNew; ++i)
		if (IsRunning(*_running[i]) && _running[i]->IsOf(target))
			_running[i]->Kill();
}

void Tweens::RewindAllOf(const AnyRef& target)
{
	for (std::size_t i = _running.size(); i-- > 0;)
	{
		if (!IsRunning(*_running[i]) || !_running[i]->IsOf(target))
			continue;
		_running[i]->Rewind();
		_running[i]->Kill();
	}
}

bool Tweens::IsRunning(const TweenState& tween) { return tween.IsActive() && !tween.IsStep(); }

void Tweens::Run()
{
	const Clock& clock = FrameLoop::Current().Time();
	bool hasEnded = false;
	const std::size_t count = _running.size(); // those that are made meanwhile begin in the next frame
	for (std::size_t i = 0; i < count; ++i)
	{
		TweenState& tween = *_running[i];
		if (IsRunning(tween))
			Run(tween, clock);
		hasEnded |= !IsRunning(tween);
	}
	if (hasEnded)
		ReleaseEnded();
}

void Tweens::Run(TweenState& tween, const Clock& clock)
{
	if (tween.HasLostTarget())
		return tween.Drop();
	try
	{
		tween.Run(clock);
	}
	catch (...)
	{
		tween.Drop();
		Log::Current().WriteException(std::current_exception(), "tween");
	}
}

void Tweens::ReleaseEnded()
{
	std::size_t count = 0;
	for (auto& tween : _running)
		if (IsRunning(*tween))
			std::swap(_running[count++], tween);

	// Kept until here, since one may end in the middle of its own callback. What they hold may start others when it goes.
	_ended.assign(std::move_iterator(_running.begin() + count), std::move_iterator(_running.end()));
	_running.resize(count);
	for (const auto& tween : _ended)
		if (!tween->IsStep())
			tween->Release();
	_ended.clear();
}

} // namespace rooftop
