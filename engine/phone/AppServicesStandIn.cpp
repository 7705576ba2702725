/*
 * Stands in for the app services: calls become notes, and the check answers with `Status` or
 * throws if told to fail.
 */
#include "engine/phone/AppServicesStandIn.h"

#include "base/text/NumberText.h"

namespace rooftop {

namespace {

std::string TextOf(const std::variant<double, std::int64_t, std::string>& value)
{
	if (auto* text = std::get_if<std::string>(&value))
		return "\"" + *text + "\"";
	if (auto* integer = std::get_if<std::int64_t>(&value))
		return std::to_string(*integer);
	std::string number = NumberText(std::get<double>(value));
	// Keeps floats apart from integers in the notes: a number written as "3" becomes "3.0", while
	// "0.5" stays.
	return number.find_first_of(".EN") == std::string::npos ? number + ".0" : number;
}

} // namespace

Task<DependencyStatus> AppServicesStandIn::CheckDependencies()
{
	Note("CheckDependencies");
	return AnswerLater([this] {
		ThrowIfFails();
		return Status;
	});
}

void AppServicesStandIn::SetUserProperty(std::string_view name, std::string_view value)
{
	Note("SetUserProperty {0}={1}", name, value);
}

void AppServicesStandIn::SendEvent(std::string_view id, const std::vector<EventParameter>& parameters)
{
	std::string text;
	// Each parameter brings its own leading space, so an event without any ends right after its
	// id.
	for (const EventParameter& parameter : parameters)
		text += " " + parameter.Name + "=" + TextOf(parameter.Value);
	Note("SendEvent {0}{1}", id, text);
}

} // namespace rooftop
