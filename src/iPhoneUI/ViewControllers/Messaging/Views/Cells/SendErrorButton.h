#pragma once

class UIButton;

// The red mark of what couldn't be sent, which offers to send it again.
void showSendErrorGlyph(UIButton &button, bool shows = true);
