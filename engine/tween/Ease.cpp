/*
 * Turns a part of the time into a part of the way. The table holds just the In form of a family,
 * and `Evaluate` mirrors it for Out and joins both halves for InOut. `Swing` is apart from these:
 * it gives a wave that ends where it began.
 */
#include "engine/tween/Ease.h"

#include "base/maths/Maths.h"

namespace rooftop {

namespace {

float PowerOfTwo(float exponent) { return static_cast<float>(std::exp2(static_cast<double>(exponent))); }

// A ball that is dropped and comes to rest, seen backwards.
float Bounce(float part)
{
	// This is 2.75 squared, so the first arc falls from 1 to exactly 0 at `step`. The next one
	// rises to 0.25 at its middle and is 0 again at both edges.
	constexpr float height = 7.5625f;
	constexpr float step = 1 / 2.75f;
	float left = 1 - part;
	if (left < step)
		return 1 - height * left * left;
	auto bounce = [&](float middle, float floor) { return 1 - floor - height * (left - middle) * (left - middle); };
	if (left < 2 * step)
		return bounce(1.5f * step, 0.75f);
	return left < 2.5f * step ? bounce(2.25f * step, 0.9375f) : bounce(2.625f * step, 0.984375f);
}

// The families in the order of their names, each slow at its beginning.
using EaseIn = float (*)(float part);
constexpr EaseIn Families[] = {
	[](float part) { return 1 - Cos(part * Pi / 2); },
	[](float part) { return part * part; },
	[](float part) { return part * part * part; },
	[](float part) { return part * part * part * part; },
	[](float part) { return part * part * part * part * part; },
	[](float part) { return PowerOfTwo(10 * part - 10); },
	[](float part) { return 1 - std::sqrt(1 - part * part); },
	[](float part) { return part * part * (2.70158f * part - 1.70158f); },
	[](float part) { return -PowerOfTwo(10 * part - 10) * Sin((10 * part - 10.75f) * 2 * Pi / 3); },
	Bounce,
};

} // namespace

float Evaluate(Ease ease, float part)
{
	// Some families miss the ends by themselves: at 0 the sixth would give 2 to the power of -10,
	// not 0.
	if (part <= 0 || part >= 1)
		return Clamp01(part);
	if (ease == Ease::Linear)
		return part;
	if (ease == Ease::Default)
		ease = Ease::OutQuad;

	// Relies on the enum listing In, Out and InOut of each family in the table's order. InOutCubic
	// is 8 behind InSine: 8 / 3 is family 2, and 8 % 3 is the third form.
	int place = static_cast<int>(ease) - static_cast<int>(Ease::InSine);
	EaseIn in = Families[place / 3];
	switch (place % 3)
	{
		case 0: return in(part);
		case 1: return 1 - in(1 - part);
		// InOutQuad at 0.75 takes in(0.5) = 0.25 and gives 1 - 0.125 = 0.875.
		default: return part < 0.5f ? in(2 * part) / 2 : 1 - in(2 - 2 * part) / 2;
	}
}

float Swing(float part, int times, float elasticity)
{
	if (part <= 0 || part >= 1)
		return 0;
	// One swing is half a wave: with 4 times, part 0.125 gives 1 and part 0.375 gives minus
	// `elasticity`.
	float wave = Sin(part * times * Pi);
	return wave < 0 ? wave * elasticity : wave;
}

} // namespace rooftop
