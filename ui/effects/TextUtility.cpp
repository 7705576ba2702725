/*
 * Groups digits with a space at 40% size, so 1234567 reads as 1 234 567.
 */
#include "ui/effects/TextUtility.h"

#include "base/text/NumberText.h"

namespace rooftop {

std::string TextUtility::ToSeparatedNumberGroupText(int value)
{
	return GroupedText(value, "<size=40%> </size>");
}

} // namespace rooftop
