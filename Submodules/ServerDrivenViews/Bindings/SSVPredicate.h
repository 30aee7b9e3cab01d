#pragma once

#include "ServerDrivenViews/Bindings/SSVKeyPath.h"

#include <functional>

// A condition on bound objects, such as "hotel == nil OR (hotel.rooms.@count < 2 AND NOT readOnly)".
//
// Operands are key paths, numbers, quoted texts, nil, YES and NO. An operand on its own is true unless it is nil, 0 or
// an empty text. There are no functions.
class SSVPredicate
{
public:
    using Condition = std::function<bool(const SSVBindingsDictionary &)>;

    static std::optional<SSVPredicate> parse(const QString &text);

    bool evaluate(const SSVBindingsDictionary &objects) const { return condition_(objects); }
    const std::vector<SSVKeyPath> &keyPaths() const { return keyPaths_; }

private:
    SSVPredicate(Condition condition, std::vector<SSVKeyPath> keyPaths)
        : condition_(std::move(condition)), keyPaths_(std::move(keyPaths))
    {
    }

    Condition condition_;
    std::vector<SSVKeyPath> keyPaths_;
};
