// For commands during which the program stands still, such as a wait for the network.
#pragma once

// What has just closed, a question or a list of commands, would stay on the screen until they end. Call it
// first.
void let_closed_windows_vanish();
