#include "engine/phone/RemoteValuesStandIn.h"

namespace rooftop {

Task<> RemoteValuesStandIn::Fetch(Duration cacheExpiration)
{
	Note("Fetch {0}", cacheExpiration.TotalSeconds());
	return AnswerLater([this] {
		ThrowIfFails();
		_lastFetch = NextFetch;
		_lastFetch.FetchTime = DateTime::UtcNow();
		if (_lastFetch.Status == FetchStatus::Success)
			_fetched = Offered;
	});
}

Task<> RemoteValuesStandIn::Activate()
{
	Note("Activate");
	return AnswerLater([this] { _active = _fetched; });
}

} // namespace rooftop
