#pragma once

#include <QString>

#include <cxxabi.h>
#include <memory>
#include <typeindex>

// The readable name of a type, for diagnostics.
inline QString typeName(std::type_index type)
{
    const std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr),
                                                           &std::free);
    return QString::fromUtf8(name ? name.get() : type.name());
}
