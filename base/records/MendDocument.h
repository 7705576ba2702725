#pragma once

#include "base/records/Describe.h"

#include <functional>
#include <string>
#include <string_view>

namespace rooftop {

// What only the owner of a record knows: whether a word in it can be. An id that nothing has can't.
using IsPossible = std::function<bool(const Description& type, const void* word)>;

// Makes a saved text of a record readable, whatever a value in it has become. What can't be read, is null or isn't possible comes
// from an earlier text, if that is better. The rest becomes null or stays for `Mend`. A sound text stays as it is, and nobody
// asks for an earlier one. What is no JSON is a SerializationException.
std::string MendDocument(const Description& type, std::string_view text, const std::function<std::string()>& earlier,
	const IsPossible& isPossible = [](const Description&, const void*) { return true; });

} // namespace rooftop
