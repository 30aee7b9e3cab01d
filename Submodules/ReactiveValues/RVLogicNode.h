/*
 * Caches one bool result for both operations, told apart by the input value that settles the
 * result early.
 */
#pragma once

#include "ReactiveValues/RVInput.h"

#include <QList>

// Short-circuiting "and" and "or".
class RVLogicNode final : public RVValueNode<bool>
{
public:
    RVLogicNode(bool decidingValue, const QList<RVExpression<bool>> &inputs);

    const bool &value() override;

private:
    void forEachInput(const std::function<void(const RVNode &input)> &visit) const override;
    QString valueText() const override { return textOf(value_); }

    // False for "and", true for "or".
    const bool decidingValue_;
    bool value_ = false;
    std::vector<RVInput<bool>> inputs_;
};
