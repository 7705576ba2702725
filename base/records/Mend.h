#pragma once

#include "base/records/Describe.h"

#include <functional>
#include <string>
#include <vector>

namespace rooftop {

// Makes what was read from a damaged document safe to use, all the way down. Members are as in a new record where a part
// is missing, where there is no such enumerator, and where a number is negative that counts from zero.
// Lists lose the places that hold no record. Times that lie months ahead were noted while the device's clock was wrong, and
// become now. Answers what it found: "CharacterState.Level", "a missing SkillState".
std::vector<std::string> Mend(const Description& type, void* value);

template<class T>
std::vector<std::string> Mend(T& record)
{
	return Mend(*DescriptionOf<T>(), &record);
}

// What only the owner of a record knows of it: answers the value itself or the member in it that can't be, such as an id that
// nothing has; null if there is none.
using FindImpossible = std::function<const void*(const Description& type, const void* value)>;

// Makes a saved text of a record readable, whatever a value in it has become. What can't be read, is null, missing or isn't
// possible comes from an earlier text, as far as that is better. The rest becomes null or stays for `Mend`. A sound text stays
// as it is, and nobody asks for an earlier one. What is no JSON is a SerializationException.
std::string MendDocument(const Description& type, std::string_view text, const std::function<std::string()>& earlier,
	const FindImpossible& findImpossible = {});

} // namespace rooftop
