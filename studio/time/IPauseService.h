#pragma once

namespace rooftop {

struct TypeKey;

// Time stands still as long as somebody wants it: `RequestPause(KeyOf<SettingsPopupViewMediator>)`. All of one class
// are one requester.
class IPauseService
{
public:
	virtual ~IPauseService() = default;

	virtual void RequestPause(const TypeKey& requester) = 0;

	// Does nothing if this class hasn't asked for a pause.
	virtual void ReleasePauseRequest(const TypeKey& requester) = 0;

	// Pauses don't hold behind the loading screen, since missions end and scenes load in the game's time. Those that
	// somebody still wants go on when it opens.
	virtual void SetScreenCovered(bool isCovered) = 0;
};

} // namespace rooftop
