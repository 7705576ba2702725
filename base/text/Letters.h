#pragma once

#include <string>
#include <string_view>

namespace rooftop {

// Texts are UTF-8: a letter takes up to four bytes.

// How many bytes the first letter takes; none where the text is empty or no UTF-8.
std::size_t LetterSize(std::string_view text);

// The letter of this number in Unicode.
void AppendLetter(unsigned number, std::string& text);

} // namespace rooftop
