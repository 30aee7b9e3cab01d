#pragma once

#include <memory>

// Another owner of an Object that is held by a shared_ptr, with the type of the reference:
//
//     container.addSubview(sharedPointerTo(*this));
template <class T>
std::shared_ptr<T> sharedPointerTo(T &object)
{
    return std::static_pointer_cast<T>(object.shared_from_this());
}
