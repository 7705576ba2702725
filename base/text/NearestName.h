#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace rooftop {

// Finds the name that is probably meant by a misspelt one.
//
//     throw FormatException("There is no such colour." + NearestName("gren", colours, &Colour::Name).Question());
//                                                                       // There is no such colour. Is "green" meant?
class NearestName
{
public:
	explicit NearestName(std::string_view misspelt);
	NearestName(std::string_view misspelt, const auto& all, auto nameOf) : NearestName(misspelt)
	{
		for (const auto& each : all)
			Consider(std::invoke(nameOf, each));
	}

	void Consider(std::string_view name);

	// Begins with a blank, so that it can follow a message. It is empty where no name is near.
	std::string Question() const;

private:
	const std::string _misspelt;
	std::string _nearest;
	std::size_t _mistakes; // that the nearest name has; a name with more of them isn't considered
};

} // namespace rooftop
