#pragma once

#include <array>
#include <compare>
#include <string>
#include <string_view>

namespace rooftop {

struct Description;
template<class T> struct ValueDescription;

// Two to four numbers with dots between: 3.44.0. A part that is missing is lower than 0, so 1.2 is older than
// 1.2.0.
class Version
{
public:
	constexpr Version() = default;
	constexpr Version(int major, int minor, int build = Missing, int revision = Missing)
		: _parts{major, minor, build, revision} {}

	// Any other text is refused with a FormatException.
	static Version Parse(std::string_view text);
	std::string ToString() const;

	friend constexpr auto operator<=>(const Version&, const Version&) = default;

private:
	static constexpr int Missing = -1;

	std::array<int, 4> _parts = {0, 0, Missing, Missing};
};

template<>
struct ValueDescription<Version>
{
	static const Description Info;
};

} // namespace rooftop
