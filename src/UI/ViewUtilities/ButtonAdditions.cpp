/*
 * Gives buttons a plain colour background, a replaceable tap command and content that starts at
 * the reading edge. The command sits in a Command attached to the button, and the one tap handler
 * looks it up there at each tap.
 */
#include "UI/ViewUtilities/ButtonAdditions.h"

#include "UI/ViewUtilities/ImageDrawing.h"

namespace {

struct Command
{
    std::function<void()> run;
    bool isConnected = false;
};

} // namespace

void setBackgroundColor(UIButton &button, const std::optional<QColor> &color, unsigned state)
{
    button.setBackgroundImage(color ? imageFromColor(*color).resizable({}) : UIImage(), state);
}

void setCommand(UIButton &button, std::function<void()> command)
{
    auto &attached = button.attached<Command>();
    attached.run = std::move(command);
    // A second connection would run the command twice per tap, so later calls only swap the stored
    // function.
    if (std::exchange(attached.isConnected, true))
        return;
    button.onTap([&attached] {
        // A copy, because the command may replace itself.
        if (const auto run = attached.run)
            run();
    });
}

void alignContentToLeadingEdge(UIButton &button)
{
    using enum UIControlContentHorizontalAlignment;
    button.setContentHorizontalAlignment(button.isRightToLeft() ? Right : Left);
}
