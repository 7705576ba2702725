/*
 * Builds a sample from the component's fields and logs it as one entry. Each chosen style wraps
 * the result so far, so the colour is always the innermost tag and bold, if chosen, the outermost.
 */
#include "studio/canvas/StyledTextExample.h"

#include "base/Log.h"
#include "studio/canvas/StyledText.h"

namespace rooftop {

DESCRIBE_DERIVED(StyledTextExample, Component, CurrentText, Clr, SetSize, Size, Italic, Bold)

void StyledTextExample::ShowTextInConsole() const
{
	std::string text = StyledText::SetColor(CurrentText, Clr);
	if (SetSize)
		text = StyledText::SetSize(text, Size);
	if (Italic)
		text = StyledText::Italic(text);
	if (Bold)
		text = StyledText::Bold(text);
	Log::Current().Write(LogType::Log, text);
}

} // namespace rooftop
