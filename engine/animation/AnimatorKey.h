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
	constexpr AnimatorKey(std::string_view name)
	{
		std::uint32_t hash = 2166136261u;
		for (char letter : name)
			hash = (hash ^ static_cast<std::uint8_t>(letter)) * 16777619u;
		Hash = static_cast<int>(hash);
	}
	constexpr AnimatorKey(const char* name) : AnimatorKey(std::string_view(name)) {}
	AnimatorKey(const std::string& name) : AnimatorKey(std::string_view(name)) {}

	int Hash = 0;
};

} // namespace rooftop
