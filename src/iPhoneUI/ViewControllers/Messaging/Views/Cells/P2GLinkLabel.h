#pragma once

#include "Platform/Controls/UILabel.h"

// A text of any number of lines whose links open on a tap: web pages in the browser, addresses in a mail draft. Links
// have the tint colour. Other touches pass to the views behind.
class P2GLinkLabel : public UILabel
{
public:
    P2GLinkLabel();

    // Whether addresses in the text become links. Links that the text already has always work.
    void setDetectsLinks(bool detects) { detectsLinks_ = detects; }
    void setAttributedText(const AttributedString &text) override;

    bool gestureRecognizerShouldBegin(UIGestureRecognizer &recognizer) override;
    bool accessibilityActivate() override;

protected:
    unsigned defaultAccessibilityTraits() const override;

private:
    std::optional<QString> linkAt(const QPointF &point) const;
    std::optional<QString> firstLink() const;

    const std::shared_ptr<UIGestureRecognizer> messageTap_;
    bool detectsLinks_ = true;
};
