#pragma once

#include "engine/animation/ClipPose.h"

#include <memory>
#include <vector>

namespace rooftop {

// One clip at a time, played on an object: what animators, clip players and timelines have in common.
class ClipPlayback
{
public:
	// Plays a clip from a time on. Without a clip nothing plays.
	void Start(std::shared_ptr<const AnimationClip> clip, double time = 0);

	const std::shared_ptr<const AnimationClip>& Clip() const { return _clip; }

	// Seconds since it began; a looping clip counts all its rounds.
	double Time() const { return _time; }
	void SetTime(double time);

	// Moves on, except in the frame in which its time was set.
	void Advance(double seconds);

	bool IsAtEnd() const { return !_clip || (!_clip->IsLooping && _time >= _clip->Length); }

	bool MovesRoot() const { return _clip && !(_clip->RootPosition.IsEmpty() && _clip->RootTurn.IsEmpty()); }

	// How far and in which direction the clip has carried its player by then, all rounds together.
	Vector3 RootPosition() const;
	float RootTurn() const;

	// Brings everything that the clip moves to where it is at that time.
	void Show(SceneObject& player);

	// Calls the events that have been reached since the last call. They may start another clip.
	void TellEvents(const SceneObject& player);
	void SkipEvents() { _toldUntil = _time; }

private:
	// A time in a looping clip: so many full rounds, and so far in the current one.
	struct Place
	{
		double Rounds;
		float Time;
	};
	Place FindPlace() const;

	std::shared_ptr<const AnimationClip> _clip;
	double _time = 0;
	double _toldUntil = 0;
	std::int64_t _frame = 0; // in which its time was set
	std::vector<std::unique_ptr<ClipPose>> _poses; // of the clips that have been shown
};

} // namespace rooftop
