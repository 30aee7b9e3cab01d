#pragma once

// A responder that decides where Tab leads from the text inputs inside it, such as a form with its fields in columns.
class FocusOrder
{
public:
    enum class Direction { Next, Previous };

    virtual ~FocusOrder() = default;
    // Returns false to use the order on the screen.
    virtual bool moveFocus(Direction direction) = 0;
};
