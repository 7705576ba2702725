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

	// Ends all pauses, whoever wants them: the next scene can't load in a pause.
	virtual void ReleaseAll() = 0;
};

} // namespace rooftop
