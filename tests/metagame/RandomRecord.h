#pragma once

#include "base/records/Describe.h"

#include <random>

namespace rooftop {

// Gives every member of a described record, and of all that it holds, some value. Lists and maps get up to
// three elements and never none, so that every record below appears.
class RandomRecord
{
public:
	explicit RandomRecord(unsigned seed) : _random(seed) {}

	void Fill(const Description& type, void* value);

private:
	int Below(int end) { return std::uniform_int_distribution(0, end - 1)(_random); }
	void FillWord(const Description& type, void* value);
	void FillPart(const Description& declared, AnyOwned& part);
	std::string KeyOf(const Description& type);

	std::mt19937 _random;
};

} // namespace rooftop
