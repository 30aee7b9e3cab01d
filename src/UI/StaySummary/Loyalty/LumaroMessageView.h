#pragma once

#include "Platform/Controls/UILabel.h"

// The loyalty mark and a message on a tinted background. Sizes itself.
class LumaroMessageView : public UIView
{
public:
    const QString &message() const { return label_->text(); }
    void setMessage(const QString &message) { label_->setText(message); }

protected:
    LumaroMessageView(const UIFont &font, const UIEdgeInsets &margins, double spacing);

private:
    const std::shared_ptr<UILabel> label_;
};
