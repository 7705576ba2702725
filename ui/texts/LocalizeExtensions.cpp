/*
 * Puts parameters into localized labels as text. Where a term comes with parameters, they are set
 * first and the term last, since setting the term is what brings them into view.
 */
#include "ui/texts/LocalizeExtensions.h"

#include "engine/canvas/LocalizedLabel.h"

namespace rooftop {

namespace {

std::string TextOf(const FormatArgument& value)
{
	std::string text;
	value.Append(text, "");
	return text;
}

} // namespace

void LocalizeExtensions::SetFirstParam(LocalizedLabel& localize, const FormatArgument& param1)
{
	localize.SetParam("Param1", TextOf(param1));
}

void LocalizeExtensions::SetSecondParam(LocalizedLabel& localize, const FormatArgument& param2)
{
	localize.SetParam("Param2", TextOf(param2));
}

void LocalizeExtensions::SetTermWithParams(LocalizedLabel& localize, const LocalizedString& localizedString,
	const FormatArgument& param1)
{
	SetFirstParam(localize, param1);
	localize.SetTerm(localizedString.Term());
}

void LocalizeExtensions::SetTermWithParams(LocalizedLabel& localize, const LocalizedString& localizedString,
	const FormatArgument& param1, const FormatArgument& param2)
{
	// The overload with one parameter sets the term, so the second parameter has to be in place
	// before it.
	SetSecondParam(localize, param2);
	SetTermWithParams(localize, localizedString, param1);
}

void LocalizeExtensions::SetTermWithAmount(LocalizedLabel& localize, const LocalizationId& term, int amount)
{
	// An amount of 5 reaches the translation as Param1, while 0 sets just the term.
	if (amount == 0)
		localize.SetTerm(term);
	else
		SetTermWithParams(localize, LocalizedString(term), amount);
}

} // namespace rooftop
