/*
 * Plays one clip by a running time, from which the place in the clip, the root's movement and the
 * due events are worked out. Start and SetTime set that time and Advance moves it on, so Show and
 * TellEvents act on whatever it is when they are called. Events are due between _toldUntil and the
 * running time.
 */
#include "engine/animation/ClipPlayback.h"

#include "engine/animation/ClipListener.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

void ClipPlayback::Start(std::shared_ptr<const AnimationClip> clip, double time)
{
	_clip = std::move(clip);
	// Makes a finite start time count as a step back, so that SetTime resets _toldUntil for the
	// new clip.
	_time = std::numeric_limits<double>::infinity();
	SetTime(time);
}

void ClipPlayback::SetTime(double time)
{
	if (time < _time)
		_toldUntil = time > 0 ? time : -1; // an event may stand at the very beginning
	_time = time;
	_frame = FrameLoop::Current().Time().FrameCount();
}

void ClipPlayback::Advance(double seconds)
{
	if (_frame != FrameLoop::Current().Time().FrameCount())
		_time += seconds;
}

ClipPlayback::Place ClipPlayback::FindPlace() const
{
	const double length = _clip->Length;
	if (!_clip->IsLooping)
		return {0, static_cast<float>(std::min(_time, length))};
	// 5 seconds into a loop of 2 give 2 full rounds and 1 second of the third.
	const double rounds = std::floor(_time / length);
	return {rounds, static_cast<float>(_time - rounds * length)};
}

Vector3 ClipPlayback::RootPosition() const
{
	if (!_clip || _clip->RootPosition.IsEmpty())
		return {};
	// Each full round adds what the curve holds at the clip's end, so the root goes on from there
	// instead of jumping back.
	const Place place = FindPlace();
	return _clip->RootPosition.Evaluate(place.Time)
		+ _clip->RootPosition.Evaluate(_clip->Length) * static_cast<float>(place.Rounds);
}

float ClipPlayback::RootTurn() const
{
	if (!_clip || _clip->RootTurn.IsEmpty())
		return 0;
	const Place place = FindPlace();
	return _clip->RootTurn.Evaluate(place.Time)
		+ _clip->RootTurn.Evaluate(_clip->Length) * static_cast<float>(place.Rounds);
}

void ClipPlayback::Show(SceneObject& player)
{
	if (!_clip || (_clip->Objects.IsEmpty() && _clip->Members.IsEmpty()))
		return;
	auto pose = std::ranges::find(_poses, _clip.get(), [](auto& known) { return &known->Clip(); });
	if (pose == _poses.end())
		pose = _poses.insert(pose, std::make_unique<ClipPose>(_clip, player));
	(*pose)->Show(FindPlace().Time);
}

void ClipPlayback::TellEvents(const SceneObject& player)
{
	const double from = std::exchange(_toldUntil, _time);
	const double to = _time;
	if (!_clip || _clip->Events.IsEmpty() || from >= to)
		return;
	// A listener may start another clip; this copy keeps the events alive that the loop is still
	// going through.
	const std::shared_ptr<const AnimationClip> clip = _clip;
	const double length = clip->Length;
	const double firstRound = clip->IsLooping ? std::floor(std::max(from, 0.0) / length) : 0;
	const double lastRound = clip->IsLooping ? std::floor(to / length) : 0;
	// With a length of 2, from 1.5 to 4.2, rounds 0 to 2 are tried: an event at 0.5 is told once,
	// for 2.5, but not for 0.5 or 4.5.
	for (double round = firstRound; round <= lastRound; ++round)
	{
		for (const ClipEvent& event : clip->Events)
		{
			const double time = round * length + event.Time;
			if (time <= from || time > to)
				continue;
			ClipListener::Tell(player, event);
			if (player.IsGone() || !player.IsActiveInHierarchy())
				return;
		}
	}
}

} // namespace rooftop
