#pragma once

#include <string>

namespace rooftop {

// Keeps a damaged file under another name, beside its old one, and tells which.
std::string SetAside(const std::string& path);

} // namespace rooftop
