/*
 * Runs a single clip in a loop, or a list of clips in turn, on one video player. While the list is
 * empty, the player repeats its clip; otherwise each loop point starts the next one. A clip that
 * is still set plays again when the film is enabled.
 */
#include "ui/widgets/Film.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/VideoPlayer.h"
#include "engine/scene/SceneObject.h"
#include "ui/core/Shown.h"

namespace rooftop {

DESCRIBE_DERIVED(Film, ViewPart, VideoPlayer, (Preview, Optional))

void Film::Play(const std::shared_ptr<const VideoClip>& clip)
{
	_clips.clear();
	VideoPlayer->Clip = clip;
	VideoPlayer->IsLooping = true;
	if (clip)
		VideoPlayer->Play();
	else
		VideoPlayer->Stop();
}

void Film::PlayAll(const Clips& clips)
{
	// Play empties the list, so it is filled only afterwards. With clips A, B and C in a new
	// round, C runs first, then A, B, C, A.
	Play(clips.IsEmpty() ? nullptr : clips[clips.Count() - 1]);
	_clips.assign(clips.begin(), clips.end());
}

void Film::EndRound()
{
	// The clip that runs now goes on looping, since PlayNext does nothing with an empty list.
	_clips.clear();
	_next = 0;
}

void Film::WhenCreated()
{
	_loopPoint = VideoPlayer->OnLoopPoint.Subscribe([this] { PlayNext(); });
}

void Film::PlayNext()
{
	if (_clips.empty())
		return;
	if (_next >= _clips.size())
		_next = 0;
	VideoPlayer->Clip = _clips[_next++];
	VideoPlayer->Play();
}

void Film::WhenEnabled()
{
	if (VideoPlayer->Clip)
		VideoPlayer->Play();
}

void Film::Update()
{
	if (Preview && VideoPlayer->Frame() >= 0)
		SetShown(Preview, false);
}

} // namespace rooftop
