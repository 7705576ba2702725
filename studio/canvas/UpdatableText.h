#pragma once

#include "base/ids/LocalizationId.h"
#include "base/records/Describe.h"
#include "base/text/Format.h"

namespace rooftop {

class Label;

// A label whose text says how it shows numbers, as a part of a view:
//
//     CooldownText.Update(secondsLeft);
struct UpdatableText
{
	Ref<Label> Text;
	std::string Pattern;  // "{0}/{1}"; an empty one shows the first value alone
	LocalizationId Frase; // shown instead of the values where it has a translation

	template<class... Values>
	void Update(const Values&... values) const
	{
		const FormatArgument all[] = {FormatArgument(values)...};
		Show(all);
	}

	DESCRIBED(UpdatableText)

private:
	void Show(std::span<const FormatArgument> values) const;
};

} // namespace rooftop
