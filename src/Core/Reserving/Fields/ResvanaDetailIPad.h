#pragma once

#include "Core/Reserving/Fields/ResvanaDetailBase.h"
#include "Platform/Foundation/Weak.h"

class UIView;

// A field of the tablet's forms. It has no control of its own: a DoubleDetailCell shows and edits it.
class ResvanaDetailIPad : public ResvanaDetailBase
{
public:
    ResvanaDetailIPad(Definition definition, std::shared_ptr<Resvana> stay);

    QString text() const final { return text_; }
    void setText(const QString &text) final;
    bool isOn() const { return isOn_; }
    void setOn(bool isOn) final { isOn_ = isOn; }

    // With one, the return key reads Next.
    Weak<ResvanaDetailIPad> nextDetail;
    // Each gives the field a button in the right half of a cell. The view is an anchor for a popover.
    std::function<void()> infoBlock;
    std::function<void(UIView &)> whatsThisBlock;

private:
    QString text_;
    bool isOn_ = false;
};
