#pragma once

#include "engine/timeline/TimelinePlayer.h"

namespace rooftop {

// Another timeline is a part of this one: it plays from the beginning of each clip on.
class PartTrack : public TrackOf<TimelinePlayer, TimelineClip>
{
public:
	void Start() override { _begun = 0; }
	void Stop() override;
	void Show(double time) override;
	void Reach(double time) override;

	DESCRIBED(PartTrack)

private:
	int _begun = 0; // how many clips have begun
};

} // namespace rooftop
