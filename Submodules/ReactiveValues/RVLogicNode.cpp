/*
 * Stops reading at the first input equal to decidingValue_, and reports only when the result
 * differs from the cached one.
 */
#include "ReactiveValues/RVLogicNode.h"

#include "ReactiveValues/RVExpression.h"

#include <algorithm>

RVLogicNode::RVLogicNode(bool decidingValue, const QList<RVExpression<bool>> &inputs)
    : decidingValue_(decidingValue), inputs_(size_t(inputs.size()))
{
    for (size_t index = 0; index < inputs_.size(); ++index)
        inputs_[index].follow(*this, inputs[qsizetype(index)]);
}

void RVLogicNode::forEachInput(const std::function<void(const RVNode &input)> &visit) const
{
    for (const RVInput<bool> &input : inputs_)
        visit(*input.node());
}

const bool &RVLogicNode::value()
{
    if (mustReadInputs()) {
        const bool isDecided = std::ranges::any_of(
            inputs_, [this](const RVInput<bool> &input) { return input.value() == decidingValue_; });
        // For "and", decidingValue_ is false: one false input gives true == false, so false.
        // Without inputs, "and" is true and "or" is false.
        const bool value = isDecided == decidingValue_;
        if (std::exchange(value_, value) != value)
            reportChange();
    }
    return value_;
}
