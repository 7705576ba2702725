#pragma once

#include <string>
#include <typeinfo>

namespace rooftop {

// What programmers call the class: "JumpSkill" for `ClassName(typeid(skill))`. For logs and reports; documents have the names
// that descriptions give.
std::string ClassName(const std::type_info& type);

} // namespace rooftop
