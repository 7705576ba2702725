#pragma once

#include "base/ids/LocalizationId.h"
#include "base/text/Format.h"

namespace rooftop {

class LocalizedLabel;
class LocalizedString;

// Fills the places {Param1} and {Param2} of a translation. A parameter alone shows with the label's next term.
class LocalizeExtensions
{
public:
	static void SetFirstParam(LocalizedLabel& localize, const FormatArgument& param1);
	static void SetSecondParam(LocalizedLabel& localize, const FormatArgument& param2);

	static void SetTermWithParams(LocalizedLabel& localize, const LocalizedString& localizedString,
		const FormatArgument& param1);
	static void SetTermWithParams(LocalizedLabel& localize, const LocalizedString& localizedString,
		const FormatArgument& param1, const FormatArgument& param2);

	// An amount of 0 isn't shown: it stands for something of which there is only one.
	static void SetTermWithAmount(LocalizedLabel& localize, const LocalizationId& term, int amount);
};

} // namespace rooftop
