/*
 * Writes vibrations down as text and moves nothing; Fails stands for a phone without a motor,
 * though requests are noted even then.
 */
#pragma once

#include "engine/phone/IVibrator.h"
#include "engine/phone/StandIn.h"

namespace rooftop {

class VibratorStandIn final : public IVibrator, public StandIn
{
public:
	static VibratorStandIn& Current() { return Context::Current().Get<VibratorStandIn>(); }

	bool IsPresent() const override { return !Fails; }
	void Vibrate(std::int64_t milliseconds) override { Note("Vibrate {0}", milliseconds); }
	void Vibrate(std::span<const std::int64_t> pattern, int repeat) override
	{
		std::string lengths;
		for (std::int64_t milliseconds : pattern)
			lengths += std::to_string(milliseconds) + " ";
		// Each length brings its own space: 0, 100, 50 with repeat -1 becomes "Vibrate 0 100 50
		// from -1".
		Note("Vibrate {0}from {1}", lengths, repeat);
	}
	void Cancel() override { Note("Cancel"); }
};

} // namespace rooftop
