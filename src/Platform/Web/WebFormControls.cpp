/*
 * Builds a native control for each field of a page's forms that isn't hidden, and keeps the
 * controls and the forms in step. The index of a field ties the two together: it is the key in
 * controls_ and the value that the handlers capture. A tapped choice is written to forms_ at once
 * and then shown from there, while typed text stays in the editors until forms() collects it. The
 * controls exist from construction on, but get their places in the page from layOut(), which has
 * to follow each new layout of the document.
 */
#include "Platform/Web/WebFormControls.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/TextInput/UITextView.h"
#include "Platform/Web/WebDocument.h"

namespace {

constexpr double controlCornerRadius = 5;

// A checkbox or a radio button.
class WebChoice : public UIControl
{
public:
    explicit WebChoice(bool isRadio) : isRadio_(isRadio) {}

    void drawRect(QPainter &painter, const QRectF &) override
    {
        const QRectF box(4, 3, 20, 20);
        // Half the width, 10, turns the square into a circle for a radio button.
        const double radius = isRadio_ ? box.width() / 2 : 4;
        painter.setRenderHint(QPainter::Antialiasing);
        painter.setPen(QPen(isSelected() ? tintColor() : QColor(Qt::gray), 1.5));
        painter.setBrush(isSelected() ? tintColor() : QColor(Qt::white));
        painter.drawRoundedRect(box, radius, radius);
        // With a round cap, drawPoint() paints a dot as wide as the pen, so 8 is the diameter of a
        // radio button's mark.
        painter.setPen(QPen(Qt::white, isRadio_ ? 8 : 2, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
        if (isRadio_)
            painter.drawPoint(box.center());
        else
            painter.drawPolyline(QPolygonF({{9, 13}, {13, 17}, {19, 9}}));
    }

protected:
    void stateChanged() override { setNeedsDisplay(); }
    unsigned defaultAccessibilityTraits() const override
    {
        return UIControl::defaultAccessibilityTraits() | TraitButton;
    }

private:
    const bool isRadio_;
};

std::shared_ptr<UITextField> makeTextField(const WebForms::Field &field)
{
    using enum WebForms::Field::Type;
    const auto view = std::make_shared<UITextField>();
    view->setBorderStyle(UITextBorderStyle::RoundedRect);
    view->setText(field.value);
    view->setPlaceholder(field.placeholder);
    view->setSecureTextEntry(field.type == Password);
    view->setKeyboardType(field.type == Email ? UIKeyboardType::EmailAddress : UIKeyboardType::Default);
    view->setAutocapitalizationType(UITextAutocapitalizationType::None);
    view->setReturnKeyType(UIReturnKeyType::Go);
    return view;
}

std::shared_ptr<UITextView> makeTextArea(const WebForms::Field &field)
{
    const auto view = std::make_shared<UITextView>();
    view->setFont(UIFont::systemFont(17));
    view->setText(field.value);
    view->layer()->setBorderColor(QColor(0, 0, 0, 51));
    view->layer()->setBorderWidth(0.5);
    view->layer()->setCornerRadius(controlCornerRadius);
    return view;
}

std::shared_ptr<UIButton> makeSubmitButton(const WebForms::Field &field)
{
    const auto view = std::make_shared<UIButton>();
    view->setTitle(field.label);
    view->setTitleColor(Qt::white);
    view->setBackgroundColor(view->tintColor());
    view->layer()->setCornerRadius(controlCornerRadius);
    return view;
}

} // namespace

WebFormControls::WebFormControls(WebForms forms, UIView &superview, Submit submit)
    : forms_(std::move(forms)), submit_(std::move(submit))
{
    for (size_t index = 0; index < forms_.fields().size(); ++index) {
        // Hidden fields give null and get no entry, so the keys of controls_ can have gaps but
        // still match the indices in forms_.
        if (const auto control = makeControl(index)) {
            control->setAccessibilityLabel(forms_.fields()[index].label);
            superview.addSubview(control);
            controls_[index] = control;
        }
    }
    showChoices();
}

WebFormControls::~WebFormControls()
{
    // The handlers of the controls capture this, so the superview must not keep them for longer
    // than this object lives.
    for (const auto &[index, view] : controls_)
        view->removeFromSuperview();
}

std::shared_ptr<UIView> WebFormControls::makeControl(size_t index)
{
    using enum WebForms::Field::Type;
    const WebForms::Field &field = forms_.fields()[index];
    // This is the index of the field, not of its form. When the Go key of a text field submits,
    // WebForms::submission() finds the form through that field and sends no button's value.
    const auto submit = [this, index] { submit_(index); };
    switch (field.type) {
    case Text:
    case Email:
    case Password: {
        const auto textField = makeTextField(field);
        textField->on(EditingDidEndOnExit, submit);
        return textField;
    }
    case TextArea: return makeTextArea(field);
    case Checkbox:
    case Radio: {
        const auto choice = std::make_shared<WebChoice>(field.type == Radio);
        choice->onTap([this, index] {
            forms_.choose(index);
            // Choosing a radio button clears the others in its group, so all choices are
            // refreshed, not just the tapped one.
            showChoices();
        });
        return choice;
    }
    case Submit: {
        const auto button = makeSubmitButton(field);
        button->onTap(submit);
        return button;
    }
    case Hidden: break;
    }
    return nullptr;
}

void WebFormControls::showChoices()
{
    for (const auto &[index, view] : controls_) {
        if (const auto choice = std::dynamic_pointer_cast<WebChoice>(view))
            choice->setSelected(forms_.fields()[index].isChecked);
    }
}

void WebFormControls::layOut(const WebDocument &document)
{
    if (controls_.empty())
        return;
    const QHash<QString, QRectF> frames = document.imageFrames();
    // A placeholder that the document doesn't have gives a null rectangle, and so an empty frame.
    for (const auto &[index, view] : controls_)
        view->setFrame(frames.value(WebForms::placeholderName(index)));
}

const WebForms &WebFormControls::forms()
{
    for (const auto &[index, view] : controls_) {
        if (const auto editor = std::dynamic_pointer_cast<TextEditor>(view))
            forms_.setValue(index, editor->text());
    }
    return forms_;
}

void WebFormControls::setInput(const WebForms::Input &input)
{
    // The stored values are updated first and then copied to the editors. Typed text that forms()
    // hasn't collected is therefore replaced, even where the input has no entry for its field.
    forms_.setInput(input);
    for (const auto &[index, view] : controls_) {
        if (const auto editor = std::dynamic_pointer_cast<TextEditor>(view))
            editor->setText(forms_.fields()[index].value);
    }
    showChoices();
}
