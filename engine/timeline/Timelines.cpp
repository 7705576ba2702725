/*
 * Keeps the playing timelines and moves them on in the animation phase, in the order in which they
 * were added. Those that are gone or have stopped drop out after the pass, not during it, so the
 * places in the list hold while it runs.
 */
#include "engine/timeline/Timelines.h"

#include "base/Context.h"
#include "engine/frame/FrameLoop.h"
#include "engine/timeline/TimelinePlayer.h"

namespace rooftop {

Timelines& Timelines::Current() { return Context::Current().Get<Timelines>(); }

Timelines::Timelines()
{
	FrameLoop::Current().Add(FramePhase::Animation, [this] { Run(); });
}

void Timelines::Add(TimelinePlayer& player)
{
	// A player that is added again keeps its first place and isn't moved on twice in a frame.
	const Ref<TimelinePlayer> added = player;
	if (std::find(_players.begin(), _players.end(), added) == _players.end())
		_players.push_back(added);
}

void Timelines::Run()
{
	const float seconds = FrameLoop::Current().Time().DeltaTime();
	const std::size_t count = _players.size(); // those that begin meanwhile wait for the next frame
	// Goes by index, since a player added meanwhile may make the vector reallocate and end its
	// iterators.
	for (std::size_t i = 0; i < count; ++i)
		if (_players[i] && _players[i]->IsPlaying())
			_players[i]->Advance(seconds);
	std::erase_if(_players, [](const Ref<TimelinePlayer>& player) { return !player || !player->IsPlaying(); });
}

} // namespace rooftop
