#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace rooftop {

// The name of an animator's parameter or state as a number, which is quicker to find. Constants are worked
// out by the compiler: `static constexpr int IsCrouch = AnimatorKey("IsCrouch").Hash;`.
struct AnimatorKey
{
	constexpr AnimatorKey(int hash) : Hash(hash) {}
	constexpr AnimatorKey(std::string_view name) : AnimatorKey(static_cast<int>(2166136261u)) { *this = Then(name); }
	constexpr AnimatorKey(const char* name) : AnimatorKey(std::string_view(name)) {}
	AnimatorKey(const std::string& name) : AnimatorKey(std::string_view(name)) {}

	// The key of a longer name: `AnimatorKey("Combo").Then("Id")` is "ComboId".
	constexpr AnimatorKey Then(std::string_view more) const
	{
		auto hash = static_cast<std::uint32_t>(Hash);
		for (char letter : more)
			hash = (hash ^ static_cast<std::uint8_t>(letter)) * 16777619u;
		return static_cast<int>(hash);
	}

	int Hash = 0;
};

} // namespace rooftop
