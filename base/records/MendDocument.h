#pragma once

#include "base/records/Describe.h"

#include <functional>
#include <string>
#include <string_view>

namespace rooftop {

// What only the owner of a record knows of it: answers the value itself or the member in it that can't be, such as an id that
// nothing has; null if there is none.
using FindImpossible = std::function<const void*(const Description& type, const void* value)>;

// Makes a saved text of a record readable, whatever a value in it has become. What can't be read, is null or isn't possible comes
// from an earlier text, if that is better. The rest becomes null or stays for `Mend`. A sound text stays as it is, and nobody
// asks for an earlier one. What is no JSON is a SerializationException.
std::string MendDocument(const Description& type, std::string_view text, const std::function<std::string()>& earlier,
	const FindImpossible& findImpossible = [](const Description&, const void*) { return nullptr; });

} // namespace rooftop
