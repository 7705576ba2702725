#pragma once

#include <vector>

namespace rooftop {

// The ids of a kind that the game itself knows, beside those that content makes up:
//
//     const UnitAttribute UnitAttribute::Dead(KnownIds<UnitAttribute>::Add("Dead"));
template<class Kind>
struct KnownIds
{
	static std::vector<Kind>& All()
	{
		static std::vector<Kind> all;
		return all;
	}

	static const Kind& Add(const char* name) { return All().emplace_back(name); }
};

} // namespace rooftop
