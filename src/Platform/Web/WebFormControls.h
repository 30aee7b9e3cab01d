#pragma once

#include "Platform/Views/UIView.h"
#include "Platform/Web/WebForms.h"

class WebDocument;

// The controls of a page's forms, laid over their placeholders. They keep their state when the page is laid out again.
class WebFormControls
{
public:
    using Submit = std::function<void(size_t field)>;

    WebFormControls(WebForms forms, UIView &superview, Submit submit);
    WebFormControls(const WebFormControls &) = delete;
    ~WebFormControls();

    void layOut(const WebDocument &document);
    // The forms with the current input.
    const WebForms &forms();
    void setInput(const WebForms::Input &input);

private:
    std::shared_ptr<UIView> makeControl(size_t index);
    void showChoices();

    WebForms forms_;
    const Submit submit_;
    std::map<size_t, std::shared_ptr<UIView>> controls_; // by field
};
