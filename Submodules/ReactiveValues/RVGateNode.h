/*
 * Tracks the dirtiness of input and enabler separately and turns both into at most one dirty
 * reason, recorded in waits_. A changed value is copied in pass() once the gate is open and
 * settled, and reported on the next read. Here inputWasDirty_ stays set until a pass, so a change
 * missed while closed is remembered.
 */
#pragma once

#include "ReactiveValues/RVInput.h"

// Forwards its input while the enabler is true, and keeps the last value while it is false.
template <class T>
class RVGateNode final : public RVValueNode<T>
{
public:
    RVGateNode(const RVExpression<T> &input, const RVExpression<bool> &enabler, T initialValue)
        : value_(std::move(initialValue))
    {
        // The enabler comes first because following a dirty input runs update(), which may read
        // the enabler.
        enabler_.follow(*this, enabler);
        input_.follow(*this, input);
        update();
    }

    const T &value() override
    {
        if (std::exchange(hasPassed_, false))
            this->reportChange();
        return value_;
    }

    void willBecomeDirty(RVNode &input) override { setDirty(input, true); }
    void didBecomeClean(RVNode &input) override { setDirty(input, false); }

private:
    void forEachInput(const std::function<void(const RVNode &input)> &visit) const override
    {
        visit(*input_.node());
        visit(*enabler_.node());
    }
    QString valueText() const override { return this->textOf(value_); }

    void setDirty(const RVNode &input, bool dirty)
    {
        if (&input == enabler_.node())
            enablerIsDirty_ = dirty;
        if (&input == input_.node()) {
            inputIsDirty_ = dirty;
            this->inputWasDirty_ = true;
        }
        update();
    }

    // While the gate is closed, input changes mark it dirty only when the gate may open.
    void update()
    {
        // Holding 5 while closed, the gate stays clean when the input moves to 7. A dirty enabler
        // then makes it dirty, and 7 passes if the enabler settles to true.
        const bool mayChange = enablerIsDirty_ ? this->inputWasDirty_ : inputIsDirty_ && enabler_.value();
        if (!mayChange && !enablerIsDirty_ && enabler_.value())
            pass();
        if (std::exchange(waits_, mayChange) == mayChange)
            return;
        if (mayChange)
            this->becomeDirty();
        else
            this->becomeClean();
    }

    void pass()
    {
        this->inputWasDirty_ = false;
        // Reading comes first, since it is what makes the input report a change.
        const T &value = input_.value();
        if (this->takeInputChanged()) {
            value_ = value;
            hasPassed_ = true;
        }
    }

    RVInput<T> input_;
    RVInput<bool> enabler_;
    T value_;
    bool inputIsDirty_ = false;
    bool enablerIsDirty_ = false;
    bool waits_ = false;
    bool hasPassed_ = false;
};
