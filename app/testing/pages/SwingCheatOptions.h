/*
 * Declares the page of web swing options, which edits two structures it doesn't own and which must
 * outlive it.
 */
#pragma once

#include "app/testing/ICheatOptions.h"

namespace rooftop {

struct SwingDebugSettings;
struct WebInteractionConfig;

class SwingCheatOptions final : public ICheatOptions
{
public:
	SwingCheatOptions(SwingDebugSettings& swings, WebInteractionConfig& webs) : _swings(swings), _webs(webs) {}

	void ListOptions(DebugOptions& options) override;

private:
	SwingDebugSettings& _swings;
	WebInteractionConfig& _webs;
};

} // namespace rooftop
