/*
 * Decides whether a product event is to be held back for this device. An event must be listed in a
 * tier before that tier's countries, or the third tier's user samples, are considered. Either tier
 * is enough to exclude it.
 */
#include "app/analytics/ProductEventFilter.h"

#include "app/analytics/IUserSampleProvider.h"
#include "app/storage/IDeviceSettingsProvider.h"
#include "game/analytics/ProductEventFilterConfig.h"

#include <algorithm>

namespace rooftop {

namespace {

// Changes only the letters A to Z, whatever the locale: D becomes d, and other characters stay as
// they are.
char Lower(char letter) { return letter >= 'A' && letter <= 'Z' ? static_cast<char>(letter - 'A' + 'a') : letter; }

bool ListsCountry(const List<std::string>& codes, std::string_view country)
{
	return std::ranges::any_of(codes, [&](const std::string& code) {
		// Both sides are lowered, so De matches DE. The lengths must agree too, so D alone
		// doesn't.
		return std::ranges::equal(code, country, {}, Lower, Lower);
	});
}

bool ListsEvent(const List<AnalyticEventId>& events, std::string_view name)
{
	// Unlike countries, event names must match in case as well.
	return std::ranges::any_of(events, [&](const AnalyticEventId& id) { return id.View() == name; });
}

} // namespace

bool ProductEventFilter::IsExcluded(std::string_view eventName) const
{
	// The two names are bound by position, so the order of the tiers in the configuration matters.
	const auto& [tier2, tier3] = _config;
	const bool isInTier2 = ListsEvent(tier2.ExcludeEvents, eventName);
	const bool isInTier3 = ListsEvent(tier3.ExcludeEvents, eventName);
	// An unlisted event passes here, before the device is asked for its country.
	if (!isInTier2 && !isInTier3)
		return false;
	const std::string country = _device.GetDeviceLocaleCountryCode();
	return (isInTier2 && ListsCountry(tier2.ExcludeCountries, country))
		|| (isInTier3 && (std::ranges::count(tier3.ExcludeUserSamples, _samples.Get()) > 0
			|| ListsCountry(tier3.ExcludeCountries, country)));
}

} // namespace rooftop
