/*
 * Keeps a cached fold over inputs that are themselves listed by another expression. The list is
 * read when it settles, in didBecomeClean, which renews the subscriptions. value() then reads the
 * current inputs and folds again only if something has reported a change.
 */
#pragma once

#include "ReactiveValues/RVInput.h"

#include <QList>

#include <functional>

enum class RVFoldDirection { LeftToRight, RightToLeft };

// Folds the values of a list of expressions. The list itself may change.
template <class R, class T>
class RVFoldNode final : public RVStoringNode<R>
{
public:
    // Set `stop` to end the fold with the returned value.
    using Fold = std::function<R(R gathered, const T &value, qsizetype index, bool &stop)>;

    RVFoldNode(const RVExpression<QList<RVExpression<T>>> &list, R first, Fold fold, RVFoldDirection direction,
               RVFilter filter)
        : RVStoringNode<R>(filter), first_(std::move(first)), fold_(std::move(fold)), direction_(direction)
    {
        list_.follow(*this, list);
        setExpressions(list_.value());
    }

    const R &value() override
    {
        if (this->mustReadInputs()) {
            // Every input is read first, even those a stop would leave out, so that each can
            // report through didChange before the flag is taken.
            for (const RVInput<T> &input : inputs_)
                input.value();
            if (this->takeInputChanged())
                this->store(folded());
        }
        return this->value_;
    }

    void didBecomeClean(RVNode &input) override
    {
        // New inputs are followed before the list's own dirty reason is dropped, so a dirty one
        // keeps this dirty without a clean moment between.
        if (&input == list_.node())
            setExpressions(list_.value());
        this->becomeClean();
    }

private:
    void forEachInput(const std::function<void(const RVNode &input)> &visit) const override
    {
        visit(*list_.node());
        for (const RVInput<T> &input : inputs_)
            visit(*input.node());
    }

    void setExpressions(const QList<RVExpression<T>> &expressions)
    {
        if (expressions == expressions_)
            return;
        expressions_ = expressions;
        // RVInput can't be copied or moved, so a new vector is built at full size and swapped in.
        std::vector<RVInput<T>> left(size_t(expressions.size()));
        left.swap(inputs_);
        for (size_t index = 0; index < inputs_.size(); ++index)
            inputs_[index].follow(*this, expressions_[qsizetype(index)]);
        // An old input that was still dirty will no longer notify this node, so its dirty reason
        // is dropped here; otherwise this would stay dirty.
        for (RVInput<T> &input : left) {
            if (input.leave())
                this->becomeClean();
        }
    }

    R folded() const
    {
        R gathered = first_;
        bool stop = false;
        const qsizetype count = expressions_.size();
        for (qsizetype step = 0; step < count && !stop; ++step) {
            // With three inputs, RightToLeft visits 2, 1, 0, and a stop set at 1 leaves 0 out. An
            // empty list gives first_.
            const qsizetype index = direction_ == RVFoldDirection::LeftToRight ? step : count - 1 - step;
            gathered = fold_(std::move(gathered), inputs_[size_t(index)].value(), index, stop);
        }
        return gathered;
    }

    const R first_;
    const Fold fold_;
    const RVFoldDirection direction_;
    RVInput<QList<RVExpression<T>>> list_;
    QList<RVExpression<T>> expressions_;
    std::vector<RVInput<T>> inputs_;
};
