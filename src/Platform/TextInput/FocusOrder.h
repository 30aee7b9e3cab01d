#pragma once

// A responder that decides where Tab leads from the text inputs inside it. A list needs this, because only its visible
// rows have views.
class FocusOrder
{
public:
    enum class Direction { Next, Previous };

    virtual ~FocusOrder() = default;
    // Returns false to use the order on the screen.
    virtual bool moveFocus(Direction direction) = 0;
};
