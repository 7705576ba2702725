/*
 * Plays the sound of collected cash a moment after the window is told to move resources.
 */
#include "app/windows/battle/MoveResourcePopupViewMediator.h"

#include "engine/flow/Waits.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/SoundKey.h"

namespace rooftop {

static Flow<> PlayCashCollected()
{
	// The sound waits 0.4 seconds from the start of the flight.
	co_await RealSeconds(0.4);
	GlobalAudioPlayer::PlaySFX(SoundKey("cashCollected"));
}

MoveResourcePopupViewMediator::MoveResourcePopupViewMediator(IWindowModelsFactory& windows)
	: WindowMediator(windows),
	  _flight(Window.MoveResources.Subscribe([this] { _sounds.Start(PlayCashCollected()); }))
{
}

} // namespace rooftop
