#include "base/text/NearestName.h"

#include <algorithm>
#include <numeric>
#include <utility>
#include <vector>

namespace rooftop {

namespace {

char Small(char letter) { return letter >= 'A' && letter <= 'Z' ? static_cast<char>(letter - 'A' + 'a') : letter; }

// Counts letters that are wrong, missing or too many, and neighbours that changed places. Small and capital ones are the same.
std::size_t CountMistakes(std::string_view written, std::string_view name)
{
	std::vector<std::size_t> beforeLast, last(name.size() + 1), row(name.size() + 1);
	std::iota(last.begin(), last.end(), 0);
	for (std::size_t i = 1; i <= written.size(); ++i)
	{
		row[0] = i;
		for (std::size_t j = 1; j <= name.size(); ++j)
		{
			row[j] = std::min({last[j] + 1, row[j - 1] + 1, last[j - 1] + (Small(written[i - 1]) != Small(name[j - 1]))});
			if (i > 1 && j > 1 && written[i - 1] == name[j - 2] && written[i - 2] == name[j - 1])
				row[j] = std::min(row[j], beforeLast[j - 2] + 1);
		}
		beforeLast = std::exchange(last, row);
	}
	return last.back();
}

} // namespace

NearestName::NearestName(std::string_view misspelt)
	: _misspelt(misspelt), _mistakes(std::min<std::size_t>(misspelt.size() / 4, 3) + 1)
{
}

void NearestName::Consider(std::string_view name)
{
	const std::size_t difference = std::max(name.size(), _misspelt.size()) - std::min(name.size(), _misspelt.size());
	if (difference > _mistakes)
		return;
	// Names come in any order. Where several are equally near, the first in the alphabet is always the answer.
	const std::size_t mistakes = CountMistakes(_misspelt, name);
	if (mistakes < _mistakes || (mistakes == _mistakes && !_nearest.empty() && name < _nearest))
	{
		_mistakes = mistakes;
		_nearest = name;
	}
}

std::string NearestName::Question() const { return _nearest.empty() ? "" : " Is \"" + _nearest + "\" meant?"; }

} // namespace rooftop
