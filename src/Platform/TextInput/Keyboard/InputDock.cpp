#include "Platform/TextInput/Keyboard/InputDock.h"

bool InputDock::exchange(std::shared_ptr<UIView> &present, const std::shared_ptr<UIView> &view)
{
    if (present == view)
        return false;
    const auto old = std::exchange(present, view);
    if (old && old->superview() == this)
        old->removeFromSuperview();
    if (!view)
        return false;
    addSubview(view);
    return !view->translatesAutoresizingMaskIntoConstraints();
}

void InputDock::setContent(const std::shared_ptr<UIView> &accessory, const std::shared_ptr<UIView> &input,
                           double inputHeight)
{
    inputHeight_ = input ? inputHeight : 0;
    // Otherwise the screen would show through a picker.
    if (input && input->backgroundColor().alpha() == 0)
        input->setBackgroundColor({209, 213, 219});
    // A view that uses constraints determines its own height.
    if (exchange(accessory_, accessory)) {
        activate({
            accessory->leading() == leading(),
            accessory->trailing() == trailing(),
            accessory->top() == top(),
        });
    }
    if (exchange(input_, input)) {
        activate({
            input->leading() == leading(),
            input->trailing() == trailing(),
            input->bottom() == bottom(),
            input->height() == inputHeight,
        });
    }
    setNeedsLayout();
}

double InputDock::accessoryHeight(double width) const
{
    if (!accessory_ || accessory_->translatesAutoresizingMaskIntoConstraints())
        return accessory_ ? accessory_->bounds().height() : 0;
    return accessory_->systemLayoutSizeFitting({width, 0}, UILayoutPriorityRequired).height();
}

void InputDock::layoutSubviews()
{
    const double width = bounds().width(), top = accessoryHeight(width);
    if (accessory_ && accessory_->translatesAutoresizingMaskIntoConstraints())
        accessory_->setFrame({0, 0, width, top});
    if (input_ && input_->translatesAutoresizingMaskIntoConstraints())
        input_->setFrame({0, top, width, inputHeight_});
}

bool InputDock::pointInside(const QPointF &point, const UIEvent *event) const
{
    // An accessory view may extend above its bounds.
    return UIView::pointInside(point, event)
        || (accessory_ && accessory_->pointInside(accessory_->convertPointFrom(point, this), event));
}
