/*
 * Times a temporary change that is set on an object and taken back, first alone and then while 50
 * other objects hold such a change.
 */
#include "game/core/TemporaryChanges.h"

#include "base/Context.h"
#include "bench/Bench.h"

#include <vector>

using namespace rooftop;

namespace {

struct Body : Referable
{
	bool Gravity() const { return HasGravity; }
	void SetGravity(bool isOn) { HasGravity = isOn; }
	bool HasGravity = true;
};

using BodyGravity = ValueOf<&Body::Gravity, &Body::SetGravity>;

} // namespace

BENCH(Changes)
{
	Context fresh;
	std::vector<Body> others(50);
	// Declared after the bodies and so destroyed before them, while what they changed still
	// exists.
	std::vector<TemporaryChanges> theirs(others.size());
	Body hero;
	TemporaryChanges his;
	auto changeAndTakeBack = [&] {
		his.Set(BodyGravity(), hero, false);
		his.TakeBack();
	};
	Measure("change something for a while and take it back", changeAndTakeBack);
	for (std::size_t i = 0; i < others.size(); ++i)
		theirs[i].Set(BodyGravity(), others[i], false);
	Measure("the same with 50 others under way", changeAndTakeBack);
}
