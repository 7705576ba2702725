#pragma once

#include "base/events/Collection.h"
#include "base/events/Subscription.h"
#include "ui/core/ViewPart.h"

#include <vector>

namespace rooftop {

class Image;
class VideoPlayer;
struct VideoClip;

// A film that goes on and on, on real time. A still picture stands before it until its first frame is there. What it is
// told while it is hidden begins when it shows.
class Film : public ViewPart
{
public:
	using Clips = Collection<std::shared_ptr<const VideoClip>>;

	Ref<rooftop::VideoPlayer> VideoPlayer;
	Ref<Image> Preview;                    // may be missing

	// A missing clip ends the film.
	void Play(const std::shared_ptr<const VideoClip>& clip);

	// Plays the films one after another: first the last one, then from the first on, or from where an earlier round was left.
	void PlayAll(const Clips& clips);

	// The next round begins with the first film.
	void EndRound();

	void WhenCreated() override;
	void WhenEnabled() override;
	void Update() override;

	DESCRIBED(Film)

private:
	void PlayNext();

	std::vector<std::shared_ptr<const VideoClip>> _clips;
	std::size_t _next = 0;
	Subscription _loopPoint;
};

inline void Fill(Ref<Film>& film, const std::shared_ptr<const VideoClip>& clip) { film->Play(clip); }

} // namespace rooftop
