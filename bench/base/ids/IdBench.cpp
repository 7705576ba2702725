/*
 * Compares a lookup by id with one by std::string, in two hash maps of the same 500 entries.
 */
#include "base/ids/Id.h"
#include "bench/Bench.h"

#include <string>
#include <unordered_map>

using namespace rooftop;

namespace {

struct SkillId : Id<SkillId>
{
	using Id::Id;
};

} // namespace

BENCH(Ids)
{
	std::unordered_map<SkillId, int> byId;
	std::unordered_map<std::string, int> byText;
	for (int i = 0; i < 500; ++i)
	{
		std::string text = "Skill" + std::to_string(i);
		byId.emplace(SkillId(text), i);
		byText.emplace(text, i);
	}
	// Both keys are made outside the measured code, so only the lookup counts.
	SkillId id("Skill250");
	std::string text = "Skill250";
	Compare("find a value by id (peer: by std::string)", [&] { Keep(byId.find(id)->second); },
		[&] { Keep(byText.find(text)->second); });
}
